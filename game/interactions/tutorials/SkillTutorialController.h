/*
 * Declares the controller of the skill lessons, which is also the context they are given:
 * `_sequence` and `_step` say where the lesson stands, and the activation time is handed out as
 * stored.
 */
#pragma once

#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"
#include "game/interactions/ISkillTutorialContext.h"
#include "game/interactions/ISkillTutorialController.h"
#include "game/interactions/TutorialConfiguration.h"

namespace rooftop {

class IActionService;
class IConditionService;
class ITutorialService;
class IUINavigator;

class SkillTutorialController final : public ISkillTutorialController, public ISkillTutorialContext
{
public:
	SkillTutorialController(const TutorialConfiguration& tutorials, ITutorialService& progress, IUINavigator& navigator,
		IConditionService& conditions, IActionService& actions);

	void Start() override;
	void Stop() override;
	double CurrentStepActivationTimestamp() const override { return _stepActivationTime; }

private:
	Flow<> Teach();

	// What happens in one frame.
	void Advance();
	void TryBegin();
	void Enter(int step);
	void CompleteStep(); // and enters the next one
	void Complete();
	void Fail();

	// Follows `_sequence` and indexes `Steps` without a check, so it needs a sequence that is set
	// and a `_step` within it. The pointer starts out null.
	const SkillTutorialStep& Step() const { return *_sequence->Steps[_step]; }
	bool AllHold(const ConditionList& conditions) const;
	void DoAll(const ActionList& actions);

	// A reference, as are the services below, so what they refer to must outlive the controller.
	const SkillTutorialConfiguration& _tutorials;
	ITutorialService& _progress;
	IConditionService& _conditions;
	IActionService& _actions;
	const SkillTutorialSequence* _sequence = nullptr; // that runs
	int _step = 0;
	double _stepActivationTime = 0;
	Subscription _shownWindow;
	Subscription _hiddenWindow;
	Flows _flows;
};

} // namespace rooftop
