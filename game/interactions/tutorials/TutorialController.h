/*
 * Declares the controller that chooses the current step of the meta lessons. `Initialize` has to
 * run before `Tick` can find anything to do, and `Tick` has to be called regularly, as the choice
 * is made nowhere else. Between ticks the chosen step is kept, so asking for it is cheap.
 */
#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "game/interactions/ITutorialController.h"
#include "game/interactions/TutorialConfiguration.h"
#include "game/signals/ISignalObservable.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <vector>

namespace rooftop {

class ICharacterUpgradeService;
class IConditionService;
class IHeroesSquadService;
class IInventoryService;
class ITutorialObjects;
class ITutorialService;
class IUINavigator;
class IViewCharacterSelectionProvider;
class IViewGadgetSelectionProvider;
class IWindowModelsFactory;

// Looks at the lessons again whenever something has happened that may change the answer.
class TutorialController final : public ITutorialController, public INeedInitialize, public ITick
{
public:
	// Only stores references and subscribes to nothing yet. Everything that is passed in, the
	// configuration included, must outlive the controller.
	TutorialController(const TutorialConfiguration& configuration, ITutorialService& progress, IConditionService& conditions,
		const ITutorialObjects& objects, ISignalObservable& signals, const ICharacterUpgradeService& upgrades,
		const IUINavigator& navigator, IWindowModelsFactory& windows, const IHeroesSquadService& squad,
		const IViewCharacterSelectionProvider& heroes, const IViewGadgetSelectionProvider& gadgets,
		const IInventoryService& inventory)
		: _sequences(configuration.Meta.TutorialSequences), _progress(progress), _conditions(conditions), _objects(objects),
		  _signals(signals), _upgrades(upgrades), _navigator(navigator), _windows(windows), _squad(squad), _heroes(heroes),
		  _gadgets(gadgets), _inventory(inventory) {}

	void Initialize() override;
	void Tick() override;
	// Null if no step is due or no search has been made yet. It may lag behind the latest
	// happening until the next `Tick`.
	const TutorialStep* CurrentStep() const override { return _currentTutorialStep; }

private:
	template<class... Signals>
	void FollowSignals();
	template<class Happening>
	void Follow(Happening& happening);

	void CompleteSequences();
	const TutorialStep* FindStep() const;
	bool AllHold(const ConditionList& conditions) const;

	// Refers to the list inside the configuration and copies nothing. `_currentTutorialStep`
	// points to a step that this list owns, so the list must not change while the controller is in
	// use.
	const List<Owned<TutorialSequence>>& _sequences;
	ITutorialService& _progress;
	IConditionService& _conditions;
	const ITutorialObjects& _objects;
	ISignalObservable& _signals;
	const ICharacterUpgradeService& _upgrades;
	const IUINavigator& _navigator;
	IWindowModelsFactory& _windows;
	const IHeroesSquadService& _squad;
	const IViewCharacterSelectionProvider& _heroes;
	const IViewGadgetSelectionProvider& _gadgets;
	const IInventoryService& _inventory;
	const TutorialStep* _currentTutorialStep = nullptr;
	// Raised by the listeners and lowered in `Tick`, it is all that they share with the search.
	bool _isUpdateRequired = false;
	// Their callbacks write to `_isUpdateRequired` through `this`. Being the last member, the list
	// is destroyed first, while the flag still exists.
	std::vector<Subscription> _listeners;
};

} // namespace rooftop
