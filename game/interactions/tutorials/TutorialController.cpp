/*
 * Picks the step of the meta lessons that is due and tells listeners when it changes. `Initialize`
 * subscribes to everything that may alter a condition, and those callbacks only raise a flag.
 * `Tick` does the work when the flag is up: it records finished sequences, searches for the step
 * and raises `StepUpdate` if the result differs. Many happenings between two ticks therefore cost
 * a single search.
 */
#include "game/interactions/tutorials/TutorialController.h"

#include "base/events/SignalBus.h"
#include "game/interactions/ICharacterUpgradeService.h"
#include "metagame/config/conditions/IConditionService.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/districts/DistrictSignals.h"
#include "metagame/rules/gadgets/GadgetSignals.h"
#include "metagame/rules/heroes/CharacterSignals.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/player/ITutorialService.h"
#include "metagame/rules/player/TutorialForceUpdateSignal.h"
#include "metagame/rules/skills/SkillSignals.h"
#include "metagame/rules/skins/SkinSignals.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "ui/heroes/IViewCharacterSelectionProvider.h"
#include "ui/heroes/IViewGadgetSelectionProvider.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IWindowModelsFactory.h"
#include "ui/tutorials/ITutorialObjects.h"

#include <algorithm>

namespace rooftop {

// Takes whatever offers a `Subscribe` for a callback. The subscription is stored, since the
// callback captures `this` and its lifetime has to be tied to the controller's.
template<class Happening>
void TutorialController::Follow(Happening& happening)
{
	_listeners.push_back(happening.Subscribe([this] { _isUpdateRequired = true; }));
}

// The fold over the comma operator makes one subscription for each type in the pack, in the order
// in which they are written.
template<class... Signals>
void TutorialController::FollowSignals()
{
	(_listeners.push_back(_signals.Subscribe<Signals>([this] { _isUpdateRequired = true; })), ...);
}

// Until this has run nothing raises the flag, so `Tick` returns at once and the current step stays
// null. A new kind of condition needs its source followed here, or a change in it goes unnoticed
// until something else happens.
void TutorialController::Initialize()
{
	FollowSignals<CharacterSkillObtainedSignal, GadgetSkillObtainedSignal, GadgetEquippedSignal, CharacterSkinSelectedSignal,
		DistrictProgressionLevelChangedSignal, CharacterObtainedSignal, TutorialForceUpdateSignal>();
	Follow(_upgrades.OnNextCharacterUnlocked);
	Follow(_navigator.OnShowScreen);
	Follow(_navigator.OnHideScreen);
	const auto heroes = _windows.Build<SkillsScreenViewModel>(true);
	Follow(heroes->CharacterSkillTreeViewModel.SelectSkillSlot);
	Follow(heroes->GadgetSelectViewModel.GadgetUpgradeViewModel.SkillTreeViewModel.SelectSkillSlot);
	Follow(_squad.CharacterSelected());
	Follow(_heroes.CharacterSelected);
	Follow(_gadgets.GadgetSelected);
	Follow(_objects.OnChange);
	Follow(_inventory.GetCash().Amount);
}

void TutorialController::Tick()
{
	if (!_isUpdateRequired)
		return;
	// Has to come before the search, because `FindStep` passes over sequences that are recorded as
	// completed.
	CompleteSequences();
	const TutorialStep* step = FindStep();
	// Lowered before `StepUpdate` is raised, so that a happening set off by its listeners raises
	// the flag again and is looked at in the next tick.
	_isUpdateRequired = false;
	// `std::exchange` stores the new step and yields the old one, so `CurrentStep` is already up
	// to date when listeners run. They are also told of null, when a step ends and no other is
	// due.
	if (std::exchange(_currentTutorialStep, step) != step)
		StepUpdate.Raise(step);
}

// A sequence is completed by its `CompleteConditions` alone, whether or not its activation
// conditions ever held. With an empty list it is completed at the first look.
void TutorialController::CompleteSequences()
{
	for (const auto& sequence : _sequences)
		if (!_progress.IsSequenceCompleted(sequence->Id) && AllHold(sequence->CompleteConditions))
			_progress.CompleteSequence(sequence->Id);
}

// Finds the last step that is due, in the first sequence that is due. A step without completion conditions counts as done.
const TutorialStep* TutorialController::FindStep() const
{
	// Only the first sequence that is due gets searched. If none of its steps is due the result is
	// null, even if a later sequence has one to show.
	const auto sequence = std::ranges::find_if(_sequences, [this](const auto& known) {
		return !_progress.IsSequenceCompleted(known->Id) && AllHold(known->ActivationConditions);
	});
	if (sequence == _sequences.end())
		return nullptr;
	const List<Owned<TutorialStep>>& steps = (*sequence)->Steps;
	// Goes backwards, so the furthest step wins. If steps 0, 1 and 2 may all be active and only 2
	// is done, the result is 1, though 0 is open as well.
	for (int i = steps.Count(); i-- > 0;)
		if (AllHold(steps[i]->ActivationConditions) && !AllHold(steps[i]->CompletionConditions))
			return steps[i].Get();
	return nullptr;
}

// True for an empty list. So a step without activation conditions may be active from the start.
bool TutorialController::AllHold(const ConditionList& conditions) const
{
	return std::ranges::all_of(conditions, [this](const auto& condition) { return _conditions.Check(*condition); });
}

} // namespace rooftop
