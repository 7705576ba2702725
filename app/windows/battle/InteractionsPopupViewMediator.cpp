/*
 * Remembers the one object that the hero stands at and turns a click, the input action or an
 * automatic start into its interaction. Signals from the bus drive it: entering sets `_current`,
 * leaving clears it, and a change of state only refreshes the button. All three ways to begin meet
 * in `OnInteractionClicked`, which checks the object again, ends a street encounter and starts the
 * flow. `Interact` then waits for that start and lets the object go idle.
 */
#include "app/windows/battle/InteractionsPopupViewMediator.h"

#include "base/events/SignalBus.h"
#include "engine/assets/ContentRule.h"
#include "game/interactions/IInteractableObject.h"
#include "game/interactions/InteractionSignals.h"
#include "game/missions/EncounterStatus.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/MissionServices.h"
#include "game/movement/IInputManager.h"
#include "game/movement/InputStates.h"
#include "ui/battle/cash/LootBoxPopupViewModel.h"
#include "ui/navigation/IWindowProvider.h"

namespace rooftop {

namespace {

constexpr const char* InteractionAction = "Interaction";

const ContentNames interactionButton("button", nullptr, [](const AssetLibrary&, ContentNames::Set& names) {
	names.insert(InteractionAction);
});

} // namespace

InteractionsPopupViewMediator::InteractionsPopupViewMediator(IWindowModelsFactory& windows, IWindowProvider& views,
	SignalBus& signals, IEncounterMissionService& encounters, const IEncounterMissionInfoProvider& encounterInfo,
	IInputManager& input)
	: WindowMediator(windows), _signals(signals), _encounters(encounters), _encounterInfo(encounterInfo), _input(input)
{
	views.GetPopup<InteractionsPopupViewModel>(true); // the player may stand somewhere before the popup is first shown
	_listeners.push_back(Window.InteractionClick.Subscribe([this] { OnInteractionClicked(); }));
	// Moves this window while the button that opens a loot box is shown, and back once it's
	// hidden.
	_listeners.push_back(windows.Build<LootBoxPopupViewModel>(true)->ShowOpenBoxButton.Subscribe(
		[this](bool isShown, bool, const LocalizationId&) { Window.MoveVertical.Execute(isShown); }));
	_listeners.push_back(signals.Subscribe<UnitEnterToInteractionZoneSignal>(
		[this](const UnitEnterToInteractionZoneSignal& signal) { Enter(signal.InteractableObject); }));
	_listeners.push_back(signals.Subscribe<UnitLeaveInteractionZoneSignal>(
		[this](const UnitLeaveInteractionZoneSignal& signal) { Leave(signal.InteractableObject); }));
	_listeners.push_back(signals.Subscribe<InteractableObjectStateChangedSignal>(
		[this](const InteractableObjectStateChangedSignal& signal) {
			Change(signal.InteractableObject, signal.IsInteractable);
		}));
}

void InteractionsPopupViewMediator::OnShow()
{
	// The key counts only while the window is shown, but the listeners from the constructor keep
	// `_current` up to date in between.
	WhileShown(_input.States().OnSetState.Subscribe([this](std::string_view action, ButtonState state, float) {
		if (action == InteractionAction && state == ButtonState::Press)
			OnInteractionClicked();
	}));
}

void InteractionsPopupViewMediator::Enter(const Interactable& object)
{
	if (_current && _current == object)
		return; // another hero took over, right there
	_current = object;
	Window.InteractionButtonLabel.Set(object->InteractionLabel());
	Window.ImageEnabled.Set(!object->CanInteract());
	// An object that starts by itself gets no button: with both flags true this passes false, and
	// the step below begins at once. That step needs `_current`, so it must be set before.
	Window.SetActiveButton.Execute(object->IsInteractable() && !object->CanAutoStart());
	if (object->IsInteractable() && object->CanAutoStart())
		OnInteractionClicked();
}

void InteractionsPopupViewMediator::Leave(const Interactable& object)
{
	// If the hero enters B before he leaves A, `_current` is B already, and leaving A must not
	// hide B's button.
	if (_current != object)
		return; // he stands with somebody else by now
	_current = {};
	Window.SetActiveButton.Execute(false);
}

void InteractionsPopupViewMediator::Change(const Interactable& object, bool isInteractable)
{
	if (_current && _current == object)
		Window.SetActiveButton.Execute(isInteractable && !object->CanAutoStart());
}

// Only one interaction begins at a time, however often the player presses.
void InteractionsPopupViewMediator::OnInteractionClicked()
{
	if (!_current || !_current->IsInteractable() || _interaction.IsPending())
		return;
	// A refusal comes before anything is ended, so a street encounter goes on.
	if (!_current->CanInteract())
		return _signals.Tell(InteractionWithObjectFailedSignal{_current});
	EndEncounter();
	// `_interaction` must be set before `Interact` starts, because that flow awaits it.
	_interaction = _interactions.Start(_current->StartInteraction());
	_interactions.Start(Interact(_current));
}

// Takes the object by value, since `_current` may change or be cleared while the flow is
// suspended.
Flow<> InteractionsPopupViewMediator::Interact(Interactable object)
{
	co_await _interaction;
	if (object && object->IsInteractable())
		co_await object->StartIdle();
}

// A street fight that waits for the player, or that he has begun, would get into the way.
void InteractionsPopupViewMediator::EndEncounter()
{
	// Without an encounter the optional is empty and equals none of these states, so nothing
	// happens.
	const std::optional<EncounterStatus> status = _encounterInfo.CurrentEncounterStatus();
	if (status == EncounterStatus::Initialize || status == EncounterStatus::Active)
		_encounters.SkipCurrentMission(EncounterSkipReason::MissionConflict);
	else if (status == EncounterStatus::Accept)
		_encounters.FailCurrentMission(EncounterFailReason::MissionConflict);
}

} // namespace rooftop
