/*
 * Moves one encounter through its states by the player's distance, the time and the state of its
 * mission. The first Tick activates it and starts the fight; later ones accept, skip, complete or
 * fail it. Each change goes through SetStatus, which stores the detailed reason, derives the
 * coarser EncounterStatus from it and tells listeners of both.
 */
#include "game/missions/encounters/Encounter.h"

#include "base/Errors.h"
#include "base/events/SignalBus.h"
#include "base/text/Format.h"
#include "game/core/GameTime.h"
#include "game/missions/kinds/PlacedMission.h"
#include "game/signals/EncounterSignals.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "metagame/config/missions/IEncounterMissionConfiguration.h"

namespace rooftop {

// Several reasons share one status, so SkipByTime and SkipByDistance both become Skip. There is no
// default case: a value without a case reaches the exception below.
static EncounterStatus ToEncounterStatus(EncounterAnalyticStatus status)
{
	switch (status)
	{
		case EncounterAnalyticStatus::Initialize: return EncounterStatus::Initialize;
		case EncounterAnalyticStatus::ActiveByTimer:
		case EncounterAnalyticStatus::ActiveByHeroSense: return EncounterStatus::Active;
		case EncounterAnalyticStatus::Accept: return EncounterStatus::Accept;
		case EncounterAnalyticStatus::SkipByDistance:
		case EncounterAnalyticStatus::SkipByTime:
		case EncounterAnalyticStatus::SkipByMissionConflict: return EncounterStatus::Skip;
		case EncounterAnalyticStatus::FailByDistance:
		case EncounterAnalyticStatus::FailByDeath:
		case EncounterAnalyticStatus::FailByMissionConflict: return EncounterStatus::Fail;
		case EncounterAnalyticStatus::Complete: return EncounterStatus::Complete;
	}
	throw NotImplementedException(
		Format("Can't convert EncounterAnalyticStatus {0} to EncounterStatus", static_cast<int>(status)));
}

static double UnscaledTime() { return FrameLoop::Current().Time().UnscaledTime(); }

void Encounter::Tick(const Vector3& player)
{
	const float distance = Distance(player, _mission->Position());
	if (_status == EncounterStatus::Initialize)
		Begin();
	else if (_status == EncounterStatus::Active)
	{
		if (distance <= _configuration.EncounterAcceptanceDistance())
			SetStatus(EncounterAnalyticStatus::Accept);
		if (distance >= _configuration.EncounterSkipDistance())
			SetStatus(EncounterAnalyticStatus::SkipByDistance);
		else if (_skipTime <= GameTime()) // also if he has just arrived
			SetStatus(EncounterAnalyticStatus::SkipByTime);
	}
	else if (_status == EncounterStatus::Accept)
	{
		// A lost fight counts as Complete too, because IsOver accepts either result; the reward is
		// told apart later by the mission's state.
		if (IsOver()) // wherever he is by now
			SetStatus(EncounterAnalyticStatus::Complete);
		else if (distance >= _configuration.EncounterFailDistance())
			SetStatus(EncounterAnalyticStatus::FailByDistance);
	}
}

void Encounter::Begin()
{
	// Both times are set before SetStatus, which needs `_activateTime` for the duration and whose
	// listeners may read the skip time. The deadline runs on game time, the duration on unscaled
	// time.
	_skipTime = GameTime() + _configuration.EncounterSkipTime();
	_activateTime = UnscaledTime();
	SetStatus(_activation);
	// Listeners have just heard of the activation and may have ended the encounter already; then
	// the fight must not start.
	if (_status == EncounterStatus::Active)
		_mission->Play([] {}); // its end is noticed in the next `Tick`
}

// Asks the mission itself, so it can be true while `_status` is still Accept.
bool Encounter::IsWon() const { return _mission->State() == MissionState::CompleteWithSuccess; }
bool Encounter::IsOver() const { return IsWon() || _mission->State() == MissionState::CompleteWithFail; }

bool Encounter::IsIgnored() const
{
	// SkipByMissionConflict is left out: there another mission was the cause, not the player's
	// lack of interest.
	return _analyticStatus == EncounterAnalyticStatus::SkipByTime || _analyticStatus == EncounterAnalyticStatus::SkipByDistance;
}

void Encounter::SetStatus(EncounterAnalyticStatus status)
{
	// The reason is stored before anyone is told, so listeners can ask IsIgnored. Repeating the
	// same reason tells nothing.
	if (std::exchange(_analyticStatus, status) == status)
		return;
	const std::shared_ptr<const IMissionInfo> mission = _mission->Info();
	const EncounterStatus old = std::exchange(_status, ToEncounterStatus(status));
	// Two reasons with the same status, such as ActiveByTimer and ActiveByHeroSense, send only the
	// analytic signal.
	if (old != _status)
		_signals.Tell(EncounterStatusChangedSignal{mission, _status});
	// In milliseconds: activated at 12.5 and now at 14.0 gives 1500. An encounter ended before it
	// began reports 0.
	const int duration = _activateTime > 0 ? static_cast<int>((UnscaledTime() - _activateTime) * 1000) : 0;
	_signals.Tell(EncounterAnalyticSignal{status, duration, mission});
}

} // namespace rooftop
