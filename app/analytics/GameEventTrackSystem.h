#pragma once

#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <vector>

namespace rooftop {

class IAnalytics;
class IGameSettingsConfiguration;
class IGameStateStorage;
class SignalBus;

// Tells the studio now and then that a mission is still being played, and how often the player has begun it anew: so it sees
// where players stay, and where they leave.
class GameEventTrackSystem final : public INeedInitialize
{
public:
	GameEventTrackSystem(SignalBus& signals, IAnalytics& analytics, IGameStateStorage& storage,
		const IGameSettingsConfiguration& settings)
		: _signals(signals), _analytics(analytics), _storage(storage), _settings(settings) {}

	void Initialize() override;

private:
	void Start();
	void Restart();
	Flow<> TellNowAndThen();
	void Tell();
	int Activations() const;
	void SetActivations(int count);

	SignalBus& _signals;
	IAnalytics& _analytics;
	IGameStateStorage& _storage;
	const IGameSettingsConfiguration& _settings;
	std::vector<Subscription> _listeners;
	Flows _heartbeat;
	int _counter = 0;
	bool _isNextMissionNew = false; // so its activations count from 1 again
};

} // namespace rooftop
