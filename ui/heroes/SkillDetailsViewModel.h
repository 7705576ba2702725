/*
 * Holds what the skill views show: an icon with its state, and for the skill being looked at also
 * its price and the ways to get it. PlayObtainAnimation starts the effects, and
 * ObtainAnimationFinished answers with the skill's id once they are over.
 */
#pragma once

#include "base/ids/SkillId.h"
#include "ui/heroes/SkillPanelViewModel.h"
#include "ui/widgets/ProcessingButtonViewModel.h"

namespace rooftop {

class SkillView;

// The details panel offers its buttons only in CanUpgrade; icons draw MaxLevel as purchased.
enum class SkillUpgradeState
{
	Locked = 0,
	CanUpgrade = 1,
	MaxLevel = 2,
};

struct SkillIconViewModel : ComponentViewModelBase
{
	Property<SpriteAssetId> Icon;
	Property<SkillUpgradeState> SkillState;

	SHOWN_WITH(ComponentViewModelBase, (Icon, SkillIcon), SkillState)
};

// The skill that the player looks at.
struct SkillDetailsViewModel : SkillPanelViewModel
{
	Property<rooftop::SkillId> SkillId;
	Property<int> Price; // 0 is free
	Property<SpriteAssetId> PriceIcon;
	Property<SkillUpgradeState> SkillState;
	bool ObtainForAdEnabled = false;
	bool ObtainForPriceEnabled = false;
	ProcessingButtonViewModel AdsButton;
	ActionCommand AdsClick;
	// The cell that the animation fills. It may be null, and then only the panel's own effects
	// play.
	Property<Ref<rooftop::SkillView>> SkillView;
	NotifyCommand<rooftop::SkillId> TryObtainForPrice;
	NotifyCommand<rooftop::SkillId> ObtainAnimationFinished;
	ActionCommand PlayObtainAnimation;

	SHOWN_WITH(SkillPanelViewModel, Price, PriceIcon, SkillState, PlayObtainAnimation)
};

} // namespace rooftop
