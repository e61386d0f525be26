#pragma once
#include <optional>
#include <string>

/// The application's own folder, kept between runs. Names are plain file names.
std::optional<std::string> readStored(const std::string& name);
/// A crash loses nothing of the old text. False when it could not be written.
bool writeStored(const std::string& name, const std::string& text);
/// Uses another folder (tests do).
void setStorageFolder(const std::string& folder);

/// Shows a web address in the browser; true when one was started.
bool openAddress(const std::string& address);
