/*
 * Leads the player through tutorial sequences, one at a time. Teach calls Advance frame by frame,
 * which begins a sequence, moves it on, completes it or fails it. A null _sequence means that none
 * runs, and both Complete and Fail clear it before they do their actions. Those actions can show
 * or hide windows, which calls Fail from within, so _sequence has to be tested again after DoAll.
 */
#include "game/interactions/tutorials/SkillTutorialController.h"

#include "base/text/Format.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "game/core/GameTime.h"
#include "game/interactions/IActionService.h"
#include "metagame/config/conditions/IConditionService.h"
#include "metagame/rules/player/ITutorialService.h"
#include "studio/DevLogs.h"
#include "ui/navigation/IUINavigator.h"

#include <algorithm>

namespace rooftop {

SkillTutorialController::SkillTutorialController(const TutorialConfiguration& tutorials, ITutorialService& progress,
	IUINavigator& navigator, IConditionService& conditions, IActionService& actions)
	: _tutorials(tutorials.Skills), _progress(progress), _conditions(conditions), _actions(actions),
	  _shownWindow(navigator.OnShowScreen.Subscribe([this] { Fail(); })),
	  _hiddenWindow(navigator.OnHideScreen.Subscribe([this] { Fail(); }))
{
}

void SkillTutorialController::Start()
{
	auto isLearnt = [this](const auto& sequence) { return _progress.IsSequenceCompleted(sequence->Id); };
	// Ends an earlier flow, so that a second Start doesn't leave two of them teaching.
	_flows.Stop();
	if (!std::ranges::all_of(_tutorials.TutorialSequences, isLearnt))
		_flows.Start(Teach());
}

void SkillTutorialController::Stop()
{
	_flows.Stop();
	Fail();
}

Flow<> SkillTutorialController::Teach()
{
	// A sequence that has begun is still advanced during a pause.
	for (;; co_await NextFrame())
		if (_sequence || FrameTime() > 0) // none begins during a pause
			Advance();
}

void SkillTutorialController::Advance()
{
	if (!_sequence)
		TryBegin();
	// These conditions end the whole sequence from whatever step it is at. An empty list has to be
	// ruled out, because AllHold is true for it and the sequence would end at once. The loop goes
	// on since the next sequence may be fulfilled already.
	while (_sequence && !_sequence->CompleteConditions.IsEmpty() && AllHold(_sequence->CompleteConditions))
	{
		Complete();
		TryBegin();
	}
	if (!_sequence)
		return;
	// Completion is tested first: what finishes a step may also break its activation conditions,
	// and that must not count as a failure.
	if (AllHold(Step().CompletionConditions))
		CompleteStep();
	else if (!AllHold(Step().ActivationConditions))
		Fail();
}

void SkillTutorialController::CompleteStep()
{
	DevLogs::Log(Format("Complete tutorial step: {0}:{1}", _sequence->Id, Step().Name));
	DoAll(Step().CompleteActions);
	if (!_sequence) // an action brought up a window
		return;
	const int next = _step + 1;
	// With three steps, next is 3 after the last one, which has index 2.
	if (next == _sequence->Steps.Count())
		return Complete();
	const std::string& name = _sequence->Steps[next]->Name;
	if (AllHold(_sequence->Steps[next]->ActivationConditions))
	{
		DevLogs::Log(Format("Go to next tutorial step: {0}:{1}", _sequence->Id, name));
		return Enter(next);
	}
	constexpr const char* message =
		"Can't move to next tutorial step. Fail tutorial sequence {0}. Current step: {1}, Next step: {2}";
	DevLogs::LogError(Format(message, _sequence->Id, Step().Name, name));
	Fail();
}

void SkillTutorialController::TryBegin()
{
	const auto sequence = std::ranges::find_if(_tutorials.TutorialSequences, [this](const auto& known) {
		// The first match wins, so the order in the config is the priority. Each sequence needs at
		// least one step.
		return !_progress.IsSequenceCompleted(known->Id) && AllHold(known->Steps[0]->ActivationConditions);
	});
	if (sequence == _tutorials.TutorialSequences.end())
		return;
	_sequence = sequence->Get();
	DevLogs::Log(Format("Run new tutorial sequence: {0}:{1}", _sequence->Id, _sequence->Steps[0]->Name));
	Enter(0);
}

void SkillTutorialController::Enter(int step)
{
	_step = step;
	// Step and time are set before the actions, which may already end the sequence.
	_stepActivationTime = FrameLoop::Current().Time().UnscaledTime();
	DoAll(Step().ActivateActions);
}

void SkillTutorialController::Complete()
{
	// Cleared first, so that a window brought up by the actions below finds nothing to fail. The
	// progress is also stored before they run.
	const SkillTutorialSequence& learnt = *std::exchange(_sequence, nullptr);
	DevLogs::Log(Format("Complete tutorial sequence: {0}:{1}", learnt.Id, learnt.Steps[_step]->Name));
	_progress.CompleteSequence(learnt.Id);
	DoAll(learnt.CompleteActions);
}

void SkillTutorialController::Fail()
{
	// Windows come and go without a tutorial too, and then there is nothing to fail.
	if (!_sequence)
		return;
	const SkillTutorialSequence& failed = *std::exchange(_sequence, nullptr);
	DevLogs::Log(Format("Fail tutorial sequence: {0}:{1}", failed.Id, failed.Steps[_step]->Name));
	DoAll(failed.FailActions);
}

bool SkillTutorialController::AllHold(const ConditionList& conditions) const
{
	// An empty list holds, so a step without activation conditions can begin freely.
	return std::ranges::all_of(conditions, [this](const auto& condition) { return _conditions.Check(*condition); });
}

void SkillTutorialController::DoAll(const ActionList& actions)
{
	for (const Owned<IActionConfig>& action : actions)
		_actions.Execute(*action);
}

} // namespace rooftop
