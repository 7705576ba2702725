#pragma once

#include "app/testing/snapshots/GameSnapshot.h"
#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "engine/flow/CompletionSource.h"
#include "engine/flow/Flows.h"

#include <array>
#include <optional>

namespace rooftop {

class GameSnapshotLoader;
class IArenaConfiguration;
class ICameraManager;
class IConfigProviderService;
class IDynamicObjectsService;
class ISceneLoadService;
class ISceneService;
class SignalBus;

// Begins the player's mission anew in a way that can be repeated: from the same snapshot and with the same input it ends the
// same on any machine, as long as the frames last equally long. The scene is loaded anew, and until the mission is over no
// cars and passers-by come, since each phone has others.
class MissionRerun final : public IInitialize
{
public:
	MissionRerun(GameSnapshotLoader& loader, SignalBus& signals, ISceneLoadService& loads, const ISceneService& scenes,
		const IArenaConfiguration& arenas, IDynamicObjectsService& town, const IConfigProviderService& configs,
		ICameraManager& cameras)
		: _loader(loader), _signals(signals), _loads(loads), _scenes(scenes), _arenas(arenas), _town(town), _configs(configs),
		  _cameras(cameras) {}

	void Initialize() override;

	// An arena has none. Whoever asks there is told.
	void CheckIsPossible() const;

	// Goes on inside the very frame in which the mission has started. What can't be loaded is an error.
	Flow<> Begin(GameSnapshot snapshot);
	bool IsBeginning() const { return _wanted || _isLoaded; }
	bool IsOn() const { return _frame.has_value(); } // chance follows the snapshot

	// From now on, chance and the town are as free as always. The end of the mission does the same. Who waits for its beginning
	// is cancelled.
	void End();

private:
	Flow<> AskForRestart();
	void LoadGame();
	void Prepare();
	void Start();
	void Seed();
	void BeFree();

	GameSnapshotLoader& _loader;
	SignalBus& _signals;
	ISceneLoadService& _loads;
	const ISceneService& _scenes;
	const IArenaConfiguration& _arenas;
	IDynamicObjectsService& _town;
	const IConfigProviderService& _configs;
	ICameraManager& _cameras;
	std::array<Subscription, 3> _subscriptions;

	std::optional<GameSnapshot> _wanted; // until its game is loaded
	bool _isLoaded = false;              // and the mission hasn't begun
	CompletionSource<> _started;
	std::optional<int> _frame; // since the mission was prepared
	Flows _flows;
};

} // namespace rooftop
