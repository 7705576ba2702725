#pragma once

#include <string_view>

namespace rooftop {

class Engine;

// Composes the game over a running engine and starts it. Frames then carry it through its boot.
void StartGame(Engine& engine);

// Runs frames until the player is in. Whether that took less than a minute; if not, the log tells why.
bool RunToLogin(Engine& engine);

// Leaves the campaign, and takes everything with it, for a scene where nothing is played.
void VisitScene(Engine& engine, std::string_view scene);

} // namespace rooftop
