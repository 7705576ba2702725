#pragma once

namespace rooftop {

class Engine;

// Composes the game over a running engine and starts it. Frames then carry it through its boot until somebody
// hears the LoginCompleteSignal.
void StartGame(Engine& engine);

} // namespace rooftop
