#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/marks/InteractionsPopupViewModel.h"

namespace rooftop {

class IEncounterMissionInfoProvider;
class IEncounterMissionService;
class IInputManager;
class IInteractableObject;
class IWindowProvider;
class SignalBus;

// Lets the player talk to whom he stands with, or use what he stands at: by a button, or at once.
class InteractionsPopupViewMediator final : public WindowMediator<InteractionsPopupViewModel>
{
public:
	InteractionsPopupViewMediator(IWindowModelsFactory& windows, IWindowProvider& views, SignalBus& signals,
		IEncounterMissionService& encounters, const IEncounterMissionInfoProvider& encounterInfo, IInputManager& input);

private:
	using Interactable = Ref<IInteractableObject>;

	void OnShow() override;

	void Enter(const Interactable& object);
	void Leave(const Interactable& object);
	void Change(const Interactable& object, bool isInteractable);

	void OnInteractionClicked();
	Flow<> Interact(Interactable object);
	void EndEncounter();

	SignalBus& _signals;
	IEncounterMissionService& _encounters;
	const IEncounterMissionInfoProvider& _encounterInfo;
	IInputManager& _input;
	Interactable _current;
	std::vector<Subscription> _listeners;
	Task<> _interaction; // until the start is over, not what follows
	Flows _interactions;
};

} // namespace rooftop
