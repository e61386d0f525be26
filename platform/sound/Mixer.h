#pragma once
class Sound;

/// Opens the machine's sound. Without any the game plays on, silently.
void openMixer();
void closeMixer();

/// True when somebody could hear something.
bool audible();
/// The library measures sounds only while it has a device. This gives it a silent one where none is open.
void needMixer();
/// For whoever listens to all that begins.
void tellOf(const Sound& sound);
