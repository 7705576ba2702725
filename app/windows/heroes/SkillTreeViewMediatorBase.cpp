/*
 * Runs a skill tree for either kind of owner, heroes or gadgets. Enable subscribes and shows the
 * selected owner: GetSkillsTree orders his skills into tiers, and CreateNode makes a view model
 * for each. A click on a node leads to ShowDetails, and from there a price or an ad leads through
 * TryObtain to Obtain. The signal of an obtained skill comes back to OnObtained, which refreshes
 * the nodes. _whileEnabled holds the subscriptions and also tells whether the tree is enabled.
 */
#include "app/windows/heroes/SkillTreeViewMediatorBase.h"

#include "app/windows/OpenShop.h"
#include "app/windows/heroes/ShowSkill.h"
#include "base/Errors.h"
#include "base/events/SignalBus.h"
#include "base/text/Format.h"
#include "game/ads/RewardedAdProcessingUiWrapper.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/audio/SoundKey.h"
#include "game/core/TryTo.h"
#include "metagame/config/skills/ISkillConfigurationBase.h"
#include "metagame/resources/AdToken.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/ResourcePrice.h"
#include "metagame/rules/skills/ISkillProvider.h"
#include "metagame/rules/skills/SkillSignals.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "ui/core/InputLocker.h"
#include "ui/heroes/IViewSkillOwnerSelectionProvider.h"
#include "ui/navigation/IWindowModelsFactory.h"
#include "ui/widgets/ResourcesViewSettings.h"

#include <algorithm>

namespace rooftop {

namespace {

// CharacterId picks the hero's signal and any other owner the gadget's, so a third kind of owner
// would need its own case here.
template<class OwnerId>
using ObtainedSignal =
	std::conditional_t<std::is_same_v<OwnerId, CharacterId>, CharacterSkillObtainedSignal, GadgetSkillObtainedSignal>;

} // namespace

// The ad button is heard from construction on, while the other subscriptions come and go with
// Enable and Disable.
template<class OwnerId>
SkillTreeViewMediatorBase<OwnerId>::SkillTreeViewMediatorBase(SkillTreeServices& services,
	const IViewSkillOwnerSelectionProvider& selection, SkillService& skills,
	const IOwnedSkillConfigurationBase<OwnerId>& configuration,
	SkillTreeViewModel& (*treeOf)(SkillsScreenViewModel& screen))
	: _services(services), _skills(skills), _configuration(configuration),
	  _screen(services.Windows.Build<SkillsScreenViewModel>(true)),
	  _tree(treeOf(*_screen)), _selection(selection),
	  _ads(Details().AdsClick.Subscribe([this] { WatchAd(); }))
{
}

template<class OwnerId>
void SkillTreeViewMediatorBase<OwnerId>::Enable()
{
	// Calling Enable twice must not leave two sets of handlers, or one click would try to buy
	// twice.
	_whileEnabled.clear();
	auto hear = [this](auto& command, auto answer) { _whileEnabled.push_back(command.Subscribe(answer)); };
	hear(_selection.SkillOwnerSelected, [this](const Text& owner) { ShowOwner(owner); });
	hear(_tree.HideSkillDetails, [this] { Select(nullptr); });
	hear(Details().TryObtainForPrice, [this](const SkillId& skill) { TryObtain(skill, false); });
	_whileEnabled.push_back(_services.Signals.Subscribe<ObtainedSignal<OwnerId>>([this](const SkillSignal& signal) {
		TryTo("show a new skill", [&] { OnObtained(signal.SkillId); });
	}));
	// The nodes are built before the cash is followed, because RefreshPrices walks them.
	ShowOwner(_selection.SelectedSkillOwnerId());
	hear(_services.Inventory.GetCash().Amount,
		[this] { TryTo("show which skills the player can pay", [this] { RefreshPrices(); }); });
	Details().MakeInvisible.Execute();
}

// A purchase that the player has begun goes on without him.
template<class OwnerId>
void SkillTreeViewMediatorBase<OwnerId>::Disable()
{
	// An empty list marks the tree as disabled for TryObtain and its animation handler.
	_whileEnabled.clear();
	// Frees the input that an unfinished animation may still hold, since its handler no longer
	// does so once the list is empty.
	_services.Input.Unlock();
}

template<class OwnerId>
void SkillTreeViewMediatorBase<OwnerId>::ShowOwner(const Text& owner)
{
	// Without an owner the tree shown so far stays.
	if (owner.IsMissing())
		return;
	// The handlers refer to the old nodes, so they go before those nodes are replaced below.
	_nodes.clear();
	std::vector<std::vector<Node>> shown;
	for (const std::vector<SkillSlot>& tier : GetSkillsTree(OwnerId(owner.View())))
		for (std::vector<Node>& nodes = shown.emplace_back(); const SkillSlot& slot : tier)
			nodes.push_back(CreateNode(slot));
	_tree.Skills = std::move(shown);
	// Told only after the new tiers are in place, so that whoever listens reads the new tree.
	_tree.UpdateSkillTree.Execute(std::string(owner.View()));
}

// Skills that open each other stand one below the other. One that several open stands there once.
template<class OwnerId>
SkillTreeViewMediatorBase<OwnerId>::Tiers SkillTreeViewMediatorBase<OwnerId>::GetSkillsTree(const OwnerId& owner) const
{
	// Walks down from the roots, tier by tier. If A and B are roots, A opens C, and B opens C and
	// D, the second C is skipped and the tiers are A B, then C D. The walk ends at a tier without
	// children, so skills must not open each other in a circle.
	Tiers tiers;
	for (std::vector<SkillSlot> tier = GetRootSkills(owner); !tier.empty();)
	{
		std::vector<SkillSlot> next;
		for (const SkillSlot& slot : tier)
			for (SkillSlot& child : _skills.GetChildSkills(slot.Skill->Id()))
				if (std::ranges::none_of(next, [&](const SkillSlot& other) { return other.Skill->Equals(*child.Skill); }))
					next.push_back(std::move(child));
		// Stores the finished tier and makes the next one current in a single step.
		tiers.push_back(std::exchange(tier, std::move(next)));
	}
	return tiers;
}

template<class OwnerId>
SkillTreeViewMediatorBase<OwnerId>::Node SkillTreeViewMediatorBase<OwnerId>::CreateNode(const SkillSlot& slot)
{
	const Node node = std::make_shared<SkillViewModel>();
	node->SkillId.Set(slot.Skill->Id());
	for (const SkillSlot& child : _skills.GetChildSkills(slot.Skill->Id()))
		node->ChildrenSkills.push_back(child.Skill->Id());
	Refresh(*node, slot);
	// The handler holds a plain reference, which is valid because the tree keeps the node until
	// ShowOwner has dropped the handler.
	_nodes.push_back(node->Select.Subscribe(
		[this, &node = *node](const Ref<SkillView>& view) { ShowDetails(node, view); }));
	return node;
}

template<class OwnerId>
void SkillTreeViewMediatorBase<OwnerId>::Refresh(SkillViewModel& node, const SkillSlot& slot) const
{
	const Skill& skill = *slot.Skill;
	node.Level.Set(skill.Level());
	node.IsObtained.Set(skill.IsObtained());
	node.IsUnlocked.Set(slot.IsUnlocked);
	node.IsMaxLevel.Set(skill.HasMaxLevel());
	// False asks whether the skill can be had for its price, not for free.
	node.CanUpgradeSkill.Set(_skills.CanObtain(skill.Id(), false));
	node.SkillIconViewModel.Icon.Set(_services.Assets.GetSprite(skill.IconId()));
	node.SkillIconViewModel.SkillState.Set(GetSkillState(skill));
}

template<class OwnerId>
SkillUpgradeState SkillTreeViewMediatorBase<OwnerId>::GetSkillState(const Skill& skill) const
{
	if (skill.IsObtained() && skill.HasMaxLevel())
		return SkillUpgradeState::MaxLevel;
	// A skill that can't level up yet, or whose parents aren't obtained, counts as locked, even if
	// the player already has it at a lower level.
	return skill.CanLevelUp() && _skills.HasObtainedParentSkills(skill.Id()) ? SkillUpgradeState::CanUpgrade
																			 : SkillUpgradeState::Locked;
}

template<class OwnerId>
void SkillTreeViewMediatorBase<OwnerId>::RefreshPrices()
{
	// Only this flag is renewed when the cash changes; the nodes, their handlers and the selection
	// stay.
	for (const std::vector<Node>& tier : _tree.Skills)
		for (const Node& node : tier)
			node->CanUpgradeSkill.Set(_skills.CanObtain(node->SkillId.Value(), false));
}

template<class OwnerId>
SkillTreeViewMediatorBase<OwnerId>::Node SkillTreeViewMediatorBase<OwnerId>::FindNode(const SkillId& skill) const
{
	for (const std::vector<Node>& tier : _tree.Skills)
		for (const Node& node : tier)
			if (node->SkillId.Value() == skill)
				return node;
	return nullptr;
}

// The new skill may open others, so all of them are looked at.
template<class OwnerId>
void SkillTreeViewMediatorBase<OwnerId>::OnObtained(const SkillId& skill)
{
	// The signal may concern a skill of another owner, who isn't on display.
	if (!FindNode(skill))
		return;
	for (const std::vector<SkillSlot>& tier : GetSkillsTree(_configuration.GetOwnerId(skill)))
		for (const SkillSlot& slot : tier)
			if (const Node node = FindNode(slot.Skill->Id()))
				Refresh(*node, slot);
}

template<class OwnerId>
void SkillTreeViewMediatorBase<OwnerId>::Select(SkillViewModel* selected)
{
	// Null matches no node, so it clears the selection.
	for (const std::vector<Node>& tier : _tree.Skills)
		for (const Node& node : tier)
			node->IsSelected.Set(node.get() == selected);
}

template<class OwnerId>
void SkillTreeViewMediatorBase<OwnerId>::ShowDetails(SkillViewModel& node, const Ref<SkillView>& view)
{
	Select(&node);
	const std::shared_ptr<Skill> skill = _services.Skills.Get(node.SkillId.Value());
	// This throws for a price type it can't show, and does so before the skill's id, state and
	// texts are written.
	SetPrices(*skill);
	SkillDetailsViewModel& details = Details();
	details.SkillId.Set(skill->Id());
	details.SkillState.SetAndTell(GetSkillState(*skill));
	details.SkillView.Set(view);
	ShowSkill(details, *skill, _services.Assets);
	_tree.ShowSkillDetails.Execute();
	_tree.SelectSkillSlot.Execute(skill->Id());
}

template<class OwnerId>
void SkillTreeViewMediatorBase<OwnerId>::SetPrices(const Skill& skill)
{
	// The details have room for one price, so of several resources the last one remains. The zero
	// set first covers a price that lists none.
	const auto* price = dynamic_cast<const ResourcePrice*>(&skill.LevelUpPrice());
	if (!price)
		throw NotImplementedException(
			Format("The price type {0} is not supported yet.", KindName(skill.LevelUpPrice())));
	if (price->IsZero())
		Details().Price.Set(0);
	for (const Owned<IResource>& resource : price->Resources)
	{
		Details().Price.Set(resource->Amount.Value());
		Details().PriceIcon.Set(_services.Resources.GetIcon(*resource));
	}
	Details().ObtainForAdEnabled = true;
	// A price in ad tokens leaves the ad as the only way to pay.
	Details().ObtainForPriceEnabled = !price->HasResource<AdToken>();
}

template<class OwnerId>
void SkillTreeViewMediatorBase<OwnerId>::TryObtain(const SkillId& skill, bool isForFree)
{
	if (!_skills.CanObtain(skill, isForFree))
	{
		const auto* price = dynamic_cast<const ResourcePrice*>(_configuration.GetLevelUpPrice(skill, 0));
		// The shop opens only for a price in cash; otherwise a refusal ends without a message.
		if (price && price->HasResource<Cash>())
			OpenShop(_services.Popups);
		return;
	}
	const bool isShown = skill == ShownSkill() && !_whileEnabled.empty(); // or else the player went on while the ad ran
	// A watched ad grants the skill here and the animation merely follows. A paid skill on display
	// waits for the animation to finish, and one no longer on display is bought here without any.
	if (isForFree || !isShown)
		Obtain(skill, isForFree); // at once: he may close the game while it shines
	if (!isShown)
		return;

	// Subscribed before the animation starts, so its end can't be missed. The subscription is kept
	// outside _whileEnabled, which lets a purchase finish after Disable.
	_obtaining = Details().ObtainAnimationFinished.Subscribe([this, skill, isForFree] {
		if (!_whileEnabled.empty()) // or else another window may have locked them
			_services.Input.Unlock();
		// A free skill was obtained above, and must not be obtained again.
		if (!isForFree)
			Obtain(skill, false);
	});
	_services.Input.LockFor([this] { Details().PlayObtainAnimation.Execute(); });
	static const SoundKey UnlockSound("unlockAbility");
	GlobalAudioPlayer::PlaySFX(UnlockSound);
}

template<class OwnerId>
void SkillTreeViewMediatorBase<OwnerId>::Obtain(const SkillId& skill, bool isForFree)
{
	// Obtained first, so the report reads its counts after the purchase.
	_skills.Obtain(skill, isForFree);
	ReportObtained(skill, isForFree);
}

template<class OwnerId>
void SkillTreeViewMediatorBase<OwnerId>::WatchAd()
{
	// The skill is captured at the click, as the details may show another one by the end of the
	// ad.
	_services.Ads.Watch({_screen, &Details().AdsButton}, RewardPlacement(),
		[this, skill = ShownSkill()](const std::string&) { TryObtain(skill, true); });
}

// The member definitions live in this source file, so each kind of owner must be instantiated here
// or its users won't link.
template class SkillTreeViewMediatorBase<CharacterId>;
template class SkillTreeViewMediatorBase<GadgetId>;

} // namespace rooftop
