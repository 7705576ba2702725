#pragma once

#include "base/Context.h"
#include "base/container/Container.h"

#include <string>
#include <vector>

namespace rooftop {

struct EngineOptions
{
	std::vector<std::string> Content; // folders, by default the game's; each may name what is in earlier ones
	std::string Preferences;          // the folder that keeps them; without one they end with the engine
	std::string Log;                  // the file that it goes to; without one it is shown
	bool ShowsLog = false;            // also when it goes to a file
};

// The engine from its start to its end. The program has one, a test makes its own, and whatever is found by
// `Current()` is new with it:
//
//     Engine engine;
//     engine.Services().Bind<UnitFactory>().As<IUnitFactory>().Single();
//     engine.Start();
//     engine.Frames(60);
class Engine
{
public:
	explicit Engine(const EngineOptions& options = {});
	~Engine();

	// The services of the game. The phone's are there already; the components of loaded scenes get theirs
	// from here.
	Container& Services() { return _services; }

	// Initialises the services. From then on each frame calls their ticks.
	void Start() { _services.Start(); }

	// Runs so many frames, each of which lasted this long; none any more once the game has quit (`AppLife`).
	void Frames(int count, float seconds = 1.0f / 60);

private:
	Context _context;
	Container _services;
};

} // namespace rooftop
