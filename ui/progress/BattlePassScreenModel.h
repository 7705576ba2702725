#pragma once

#include "base/ids/BattlePassSequenceId.h"
#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "ui/core/ComponentViewModelBase.h"
#include "ui/core/ScreenViewModelBase.h"

#include <string>

namespace rooftop {

class SceneObject;

enum class BattlePassElementState
{
	None = 0,
	AvailableForCollect = 1,
	UnavailableForCollect = 2, // the player's level is too low
	Locked = 3,
	Collected = 4,
};

// One reward.
struct BattlePassScreenElementBaseModel : ComponentViewModelBase
{
	BattlePassSequenceId SequenceId;
	int Level = 0;
	Property<Ref<SceneObject>> ViewObject; // set by the view
	Property<BattlePassElementState> State;
	Property<SpriteAssetId> RewardBg;
	Property<SpriteAssetId> RewardImage;
	Property<float> RewardScale;
	Property<int> RewardAmount;            // 0 isn't shown; set before the label
	Property<LocalizationId> RewardLabel;
	Property<bool> IsHeroLabelActive;
	NotifyCommand<BattlePassScreenElementBaseModel&> ObtainReward;
	NotifyCommand<BattlePassScreenElementBaseModel&> TapOnUnavailableForCollectSlotReaction;

	SHOWN_WITH(ComponentViewModelBase, State, RewardBg, RewardImage, RewardScale, RewardLabel,
		(IsHeroLabelActive, NewHeroLabel))
};

// A reward for everybody.
struct BattlePassScreenTopElementModel : BattlePassScreenElementBaseModel
{
};

// A reward of the premium pass.
struct BattlePassScreenBottomElementModel : BattlePassScreenElementBaseModel
{
	Property<bool> IsLocked; // the player has no premium pass; set before the state
	NotifyCommand<BattlePassScreenBottomElementModel&> TapWithoutPremiumReaction;

	SHOWN_WITH(BattlePassScreenElementBaseModel, (IsLocked, LockIcon))
};

// The mark of a level between the two rows.
struct BattlePassScreenMiddleElementModel : ComponentViewModelBase
{
	Property<bool> IsComplete;
	Property<int> Level;

	SHOWN_WITH(ComponentViewModelBase, IsComplete, Level)
};

// The rewards of the battle pass.
struct BattlePassScreenModel : ScreenViewModelBase
{
	ActionCommand Close;
	ActionCommand Buy;
	BattlePassSequenceId SequenceId;               // of the reward that was collected last
	Collection<std::shared_ptr<BattlePassScreenTopElementModel>> TopElements;
	Collection<std::shared_ptr<BattlePassScreenMiddleElementModel>> MiddleElements;
	Collection<std::shared_ptr<BattlePassScreenBottomElementModel>> BottomElements;
	NotifyCommand<int, CompleteAction> FirstShow;  // scrolls over so many rewards
	Property<bool> IsPremiumActivated;
	NotifyCommand<int, int, int, bool> SetExperience; // level, experience in it, experience it takes, is it the last
	Property<float> MiddleSliderValue;
	Property<std::string> Price;
	Property<std::string> FullPrice;               // before the discount
	Property<bool> HasDiscount;
	Property<std::string> Discount;
	Property<bool> IsPurchaseProcessing;
	NotifyCommand<int> SnapToCurrentElement;       // a level
	ActionCommand ForceRefreshRewards;
	int CashCount = 0;                             // collected, but not flown to its counter yet
	NotifyCommand<int, bool> CollectCash;          // lets it fly; whether the counter has its shop button

	SHOWN_WITH(ScreenViewModelBase, TopElements, MiddleElements, BottomElements, FirstShow, IsPremiumActivated, SetExperience,
		(MiddleSliderValue, MiddleSlider), (Price, BuyButtonPrice), (FullPrice, BuyButtonFullPrice), HasDiscount,
		(Discount, BuyButtonDiscountText), IsPurchaseProcessing, SnapToCurrentElement)
};

} // namespace rooftop
