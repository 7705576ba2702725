#pragma once

#include "game/missions/EncounterAnalyticStatus.h"
#include "game/missions/EncounterStatus.h"

#include <memory>

namespace rooftop {

class IEncounterMissionConfiguration;
class PlacedMission;
class SignalBus;
struct Vector3;

// A fight that has turned up in the street: the player comes near and accepts it, or leaves it behind.
class Encounter
{
public:
	// `activation` says what brought it.
	Encounter(std::shared_ptr<PlacedMission> mission, EncounterAnalyticStatus activation,
		const IEncounterMissionConfiguration& configuration, SignalBus& signals)
		: _mission(std::move(mission)), _activation(activation), _configuration(configuration), _signals(signals) {}

	const std::shared_ptr<PlacedMission>& Mission() const { return _mission; }
	EncounterStatus Status() const { return _status; }
	double SkipTime() const { return _skipTime; } // of the game; 0 until it is active
	bool IsWon() const;                           // maybe since the last `Tick`
	bool IsIgnored() const;                       // the player had the time, or has gone far away

	// Looks where the player is, about once a second.
	void Tick(const Vector3& player);

	// Listeners may end the encounter for good, so the caller must hold it.
	void SetStatus(EncounterAnalyticStatus status);

private:
	void Begin();
	bool IsOver() const;

	std::shared_ptr<PlacedMission> _mission;
	EncounterAnalyticStatus _activation;
	const IEncounterMissionConfiguration& _configuration;
	SignalBus& _signals;

	EncounterStatus _status = EncounterStatus::Initialize;
	EncounterAnalyticStatus _analyticStatus = EncounterAnalyticStatus::Initialize;
	double _skipTime = 0;
	double _activateTime = 0; // unscaled
};

} // namespace rooftop
