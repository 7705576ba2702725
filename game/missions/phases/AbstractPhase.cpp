/*
 * Carries a phase through preparing, entering, leaving and clearing, and calls the hooks of the
 * derived class on the way. Hooks run inside `TryTo` or `UntilItEnds`, so a failure on entering or
 * in the steps ends the phase as lost. Subscriptions and steps last only while the phase is
 * entered.
 */
#include "game/missions/phases/AbstractPhase.h"

#include "engine/frame/FrameLoop.h"
#include "game/core/TryTo.h"
#include "game/core/UntilItEnds.h"
#include "game/missions/IPhaseConfig.h"

namespace rooftop {

PhaseDetails AbstractPhase::Details() const
{
	return {TrackDetails(), std::string(PhaseType()), GetDurationMilliseconds(), _state, {}, GetPhaseDetails()};
}

Flow<> AbstractPhase::Prepare()
{
	if (_isPrepared)
		co_return;
	// The first preparation finds nothing to clear. Later ones, and one after an interrupted
	// attempt, do.
	if (std::exchange(_hasBegun, true))
		Clear(); // a mission that was lost is prepared again as it stands
	// A failed preparation is only remembered here. `Enter` then skips `OnEnter` and loses the
	// phase.
	co_await UntilItEnds(OnPrepare(), PhaseType(), [this](bool isDone) { _canBePlayed = isDone; });
	_state = MissionState::Prepared;
	_isPrepared = true;
}

Flow<> AbstractPhase::OnPrepare() { co_return; }

void AbstractPhase::Clear()
{
	Exit();
	TryTo(PhaseType(), [this] { OnClear(); });
	_isPrepared = false;
	_state = MissionState::Initialization;
}

void AbstractPhase::Enter()
{
	Exit();
	RestartTimer();
	_state = MissionState::InProgress;
	_hasBegun = _isEntered = true;
	const bool isPlayed = _canBePlayed && TryTo(PhaseType(), [this] { OnEnter(); });
	// `OnEnter` may have ended the phase already, and its listener left it. Then there is nothing
	// more to complete.
	if (!isPlayed && _isEntered)
		CompletePhase(false);
}

void AbstractPhase::Exit()
{
	// The flag drops before anything else, so a nested or repeated call returns here and `OnExit`
	// runs once for each entry.
	if (!std::exchange(_isEntered, false))
		return;
	_stopTime = FrameLoop::Current().Time().RealTime();
	_heard.clear();
	_steps.Stop();
	TryTo(PhaseType(), [this] { OnExit(); });
}

void AbstractPhase::CompletePhase(bool isWon)
{
	// The state is set before listeners hear of it, because they may read it.
	_state = isWon ? MissionState::CompleteWithSuccess : MissionState::CompleteWithFail;
	CompletePhase();
}

void AbstractPhase::RestartTimer() { _startTime = FrameLoop::Current().Time().RealTime(); }

void AbstractPhase::WhileEntered(Subscription subscription)
{
	if (_isEntered)
		_heard.push_back(std::move(subscription));
}

Task<> AbstractPhase::Run(Flow<> steps)
{
	if (!_isEntered)
		return {};
	return _steps.Start(UntilItEnds(std::move(steps), PhaseType(), [this](bool isDone) {
		if (!isDone)
			CompletePhase(false);
	}));
}

std::string_view AbstractPhase::PhaseType() const
{
	// A config named `DelayPhaseConfig` gives "DelayPhase". The name must have at least six
	// characters to cut off.
	std::string_view name = KindName(_config);
	name.remove_suffix(std::string_view("Config").size());
	return name;
}

std::int64_t AbstractPhase::GetDurationMilliseconds() const
{
	if (_state == MissionState::Initialization || _state == MissionState::Prepared)
		return 0;
	const double end = _state == MissionState::InProgress ? FrameLoop::Current().Time().RealTime() : _stopTime;
	// Seconds become whole milliseconds: from 10.0 to 12.5 gives 2500.
	return static_cast<std::int64_t>((end - _startTime) * 1000);
}

} // namespace rooftop
