#include "game/missions/phases/PhasesMissionLoop.h"

#include "base/Errors.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "game/core/TryTo.h"
#include "game/missions/IPhase.h"
#include "metagame/rules/metrics/IGameMetricWriter.h"

namespace rooftop {

namespace {

// Adds the stages that a phase consists of, up to the first that wasn't won. Returns whether all were won.
bool AddStages(const PhaseDetails& phase, std::vector<EventData>& stages)
{
	if (!phase.NestedDetails.empty())
	{
		for (const PhaseDetails& nested : phase.NestedDetails)
			if (!AddStages(nested, stages))
				return false;
		return true;
	}
	const bool isWon = phase.State == MissionState::CompleteWithSuccess;
	EventData& stage = stages.emplace_back();
	stage.Add("Stage", static_cast<int>(stages.size()));
	stage.Add("Duration", phase.DurationMilliseconds);
	stage.Add("Complete", isWon);
	for (const EventData::Entry& entry : phase.Details.Entries)
		stage.Entries.push_back(entry);
	return isWon;
}

} // namespace

PhasesMissionLoop::PhasesMissionLoop(PhaseList phases, const CompleteMissionMetric& success, IGameMetricWriter& metrics)
	: _phases(std::move(phases)), _success(success), _metrics(metrics)
{
}

MissionState PhasesMissionLoop::State() const
{
	if (_isCleared)
		return MissionState::Initialization;
	for (MissionState any : {MissionState::InProgress, MissionState::CompleteWithFail})
		if (_phases.IsAny(any))
			return any;
	for (MissionState all : {MissionState::CompleteWithSuccess, MissionState::Prepared})
		if (_phases.AreAll(all))
			return all;
	return MissionState::Initialization;
}

std::vector<EventData> PhasesMissionLoop::StagesInfo() const
{
	std::vector<EventData> stages;
	for (const auto& phase : _phases.Items())
		if (const PhaseDetails details = phase->Details(); details.TrackDetails && !AddStages(details, stages))
			break;
	return stages;
}

Flow<> PhasesMissionLoop::Prepare()
{
	if (!_preparation.IsPending()) // otherwise somebody prepares it already
		_preparation = _flows.Start(_phases.Prepare());
	try
	{
		co_await _preparation;
	}
	catch (const CancelledException&) // it was cleared meanwhile, and whoever waits for it goes on
	{
	}
}

Flow<> PhasesMissionLoop::Clear()
{
	_isCleared = true;
	_preparation.Stop();
	_current.Leave();
	_phases.Clear();
	co_await NextFrame(); // by then, destroyed objects are really gone
}

void PhasesMissionLoop::Play()
{
	if (_isCleared)
		return;
	RestartTimer();
	Play(0);
}

void PhasesMissionLoop::Play(int index)
{
	const bool isLost = index > 0 && _phases[index - 1].State() == MissionState::CompleteWithFail;
	if (index < _phases.Count() && !isLost)
		_current.Enter(_phases[index], [this, index] { Play(index + 1); });
	else
		End();
}

void PhasesMissionLoop::End()
{
	if (State() == MissionState::CompleteWithSuccess)
		TryTo("reward a mission", [this] { _metrics.WriteMetric(_success); });
	OnComplete.Tell();
}

// The running phase goes on until the mission is cleared, but says nothing any more.
void PhasesMissionLoop::Complete()
{
	if (_isCleared)
		return;
	_current.Forget();
	for (const auto& phase : _phases.Items())
		phase->Complete();
	End();
}

void PhasesMissionLoop::RestartTimer()
{
	_levelStartTime = static_cast<float>(FrameLoop::Current().Time().UnscaledTime());
}

void PhasesMissionLoop::Reset()
{
	_preparation.Stop();
	_current.Leave();
	for (const auto& phase : _phases.Items())
		phase->Reset();
}

} // namespace rooftop
