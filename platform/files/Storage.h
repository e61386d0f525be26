#pragma once
#include <optional>
#include <string>

/// The application's own folder, kept between runs. Names are plain file names.
std::optional<std::string> readStored(const std::string& name);
/// Writes a new file and puts it in the old one's place, so that a crash loses nothing. False when that failed.
bool writeStored(const std::string& name, const std::string& text);
/// Uses another folder (tests do).
void setStorageFolder(const std::string& folder);

/// Shows a web address in the browser; true when one was started.
bool openAddress(const std::string& address);
