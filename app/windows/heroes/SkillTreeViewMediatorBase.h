/*
 * Declares what skill trees share when they differ in the type of their owner's id, and the bundle
 * of services such a tree works with. A derived class supplies the root skills, the report of an
 * obtained skill and, where needed, another ad placement, while the nodes, the details, the prices
 * and the buying stay private to the base. Enable and Disable are the way in from outside: the
 * screen's mediator calls the one when the window stands and the other when it hides.
 */
#pragma once

#include "base/events/Subscription.h"
#include "base/ids/RewardedPlacementName.h"
#include "game/signals/ISignalObservable.h"
#include "metagame/rules/skills/ISkillServiceBase.h"
#include "ui/heroes/SkillsScreenViewModel.h"

namespace rooftop {

// Used here by reference alone, so declarations are enough; a source file that calls into them
// needs their headers.
class IAnalytics;
class IAssetDatabase;
class IInventoryService;
class IPopupProvider;
class ISkillProvider;
class IViewSkillOwnerSelectionProvider;
class IWindowModelsFactory;
class RewardedAdProcessingUiWrapper;
struct InputLocker;
struct ResourcesViewSettings;
template<class OwnerId> class IOwnedSkillConfigurationBase;

// What the trees of heroes and of gadgets need.
struct SkillTreeServices
{
	// Each member is a reference bound here. The bundle owns nothing, so the ten objects have to
	// outlive it.
	SkillTreeServices(InputLocker& input, const IAssetDatabase& assets, const IInventoryService& inventory,
		IWindowModelsFactory& windows, IPopupProvider& popups, const ResourcesViewSettings& resources,
		RewardedAdProcessingUiWrapper& ads, const ISkillProvider& skills, ISignalObservable& signals, IAnalytics& analytics)
		: Input(input), Assets(assets), Inventory(inventory), Windows(windows), Popups(popups), Resources(resources),
		  Ads(ads), Skills(skills), Signals(signals), Analytics(analytics) {}

	InputLocker& Input;
	const IAssetDatabase& Assets;
	const IInventoryService& Inventory;
	IWindowModelsFactory& Windows;
	IPopupProvider& Popups;
	const ResourcesViewSettings& Resources;
	RewardedAdProcessingUiWrapper& Ads;
	const ISkillProvider& Skills;
	ISignalObservable& Signals;
	IAnalytics& Analytics;
};

// Shows the skills of whom the player looks at, a hero or a gadget, and sells them for their price or for a watched ad.
// The screen of the heroes says when.
template<class OwnerId>
class SkillTreeViewMediatorBase
{
public:
	// A copy would fill the same tree of the same screen as its original. Declaring this also
	// leaves the class without a move.
	SkillTreeViewMediatorBase(const SkillTreeViewMediatorBase&) = delete;
	virtual ~SkillTreeViewMediatorBase() = default;

	void Enable();
	void Disable();

protected:
	using SkillService = ISkillServiceBase<OwnerId>;
	using Tiers = std::vector<std::vector<SkillSlot>>;

	// The tree is a part of the screen.
	SkillTreeViewMediatorBase(SkillTreeServices& services, const IViewSkillOwnerSelectionProvider& selection,
		SkillService& skills, const IOwnedSkillConfigurationBase<OwnerId>& configuration,
		SkillTreeViewModel& (*treeOf)(SkillsScreenViewModel& screen));

	virtual std::vector<SkillSlot> GetRootSkills(const OwnerId& owner) const = 0;
	// The flag tells a skill got for a watched ad from one got otherwise.
	virtual void ReportObtained(const SkillId& skill, bool isForAd) = 0;
	// A derived class whose ads belong to another placement overrides this.
	virtual RewardedPlacementName RewardPlacement() const { return RewardedPlacementName::HeroSkillOpen; }

	// Asks the details panel, so no second record of the shown skill can drift from it. The result
	// is a reference: copy it before a step that may fill the panel anew.
	const SkillId& ShownSkill() const { return Details().SkillId.Value(); }

	SkillTreeServices& _services;
	SkillService& _skills;
	const IOwnedSkillConfigurationBase<OwnerId>& _configuration;

private:
	using Node = std::shared_ptr<SkillViewModel>;

	SkillDetailsViewModel& Details() const { return _tree.SkillDetailsViewModel; }

	void ShowOwner(const Text& owner);
	Tiers GetSkillsTree(const OwnerId& owner) const;
	Node CreateNode(const SkillSlot& slot);
	Node FindNode(const SkillId& skill) const;
	void OnObtained(const SkillId& skill);
	void Refresh(SkillViewModel& node, const SkillSlot& slot) const;
	void RefreshPrices();
	SkillUpgradeState GetSkillState(const Skill& skill) const;

	void Select(SkillViewModel* selected); // null for none
	void ShowDetails(SkillViewModel& node, const Ref<SkillView>& view);
	void SetPrices(const Skill& skill);

	void TryObtain(const SkillId& skill, bool isForFree);
	void Obtain(const SkillId& skill, bool isForFree);
	void WatchAd();

	// Stands before _tree because members are initialised in order of declaration and the tree is
	// picked out of the screen.
	std::shared_ptr<SkillsScreenViewModel> _screen;
	SkillTreeViewModel& _tree;
	const IViewSkillOwnerSelectionProvider& _selection;
	std::vector<Subscription> _whileEnabled;
	std::vector<Subscription> _nodes; // what listens to the skills that are shown
	Subscription _ads;
	Subscription _obtaining; // until its animation has ended
};

} // namespace rooftop
