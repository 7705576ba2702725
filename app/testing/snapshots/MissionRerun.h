#pragma once

#include "app/testing/snapshots/GameSnapshot.h"
#include "base/container/Hooks.h"
#include "engine/flow/CompletionSource.h"
#include "engine/flow/Flows.h"

#include <array>
#include <optional>

namespace rooftop {

class GameSnapshotLoader;
class SignalBus;

// Begins the player's mission anew in a way that can be repeated: from the same snapshot and with the same input it ends the
// same, bit by bit, on any machine, as long as the frames last equally long.
class MissionRerun final : public IInitialize
{
public:
	MissionRerun(GameSnapshotLoader& loader, SignalBus& signals) : _loader(loader), _signals(signals) {}

	void Initialize() override;

	// Goes on inside the very frame in which the mission has started. What can't be loaded is an error.
	Flow<> Begin(GameSnapshot snapshot);

	// Chance is as free as always. The end of the mission does the same.
	void End();

private:
	Flow<> AskForRestart();
	void LoadGame();
	void Prepare();
	void Start();
	void Seed();

	GameSnapshotLoader& _loader;
	SignalBus& _signals;
	std::array<Subscription, 3> _subscriptions;

	std::optional<GameSnapshot> _wanted; // until its game is loaded
	bool _isLoaded = false;              // and the mission hasn't begun
	CompletionSource<> _started;
	std::optional<int> _frame;           // since the mission was prepared
	Flows _flows;
};

} // namespace rooftop
