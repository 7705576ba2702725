#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"

#include <functional>

namespace rooftop {

class GameStateStorage;
class SignalBus;
struct EntityCache;

// Brings the player in when the saved game can't be read or migrated. The saved text is set aside, and the game goes on
// from what the last start had when it reached the login.
class GameStateRecovery final : public IInitialize
{
public:
	GameStateRecovery(GameStateStorage& storage, EntityCache& cache, SignalBus& signals)
		: _storage(storage), _cache(cache), _signals(signals) {}

	void Initialize() override;

	// Runs `load`, which reads and migrates the game. If there is none that it can use, the answer is false, and a new
	// game must begin.
	bool TryLoad(const std::function<void()>& load);

private:
	bool Try(const std::function<void()>& load);
	void SetAside(const std::string& next); // keeps the saved text under another key; this one takes its place
	void KeepCopy();

	GameStateStorage& _storage;
	EntityCache& _cache;
	SignalBus& _signals;
	Subscription _login;
};

} // namespace rooftop
