#pragma once

#include "base/ids/LocalizationId.h"
#include "ui/heroes/CharacterSelectViewModel.h"
#include "ui/widgets/ProcessingButtonViewModel.h"

#include <string>

namespace rooftop {

struct VideoClip;

enum class HeroOpenSpeedUpButtonType
{
	Ad = 0,
	Timer = 1,
	Hide = 2,
};

// The button that leads to the battle pass.
enum class PreviewCharacterBattlePassType
{
	None = 0,
	Default = 1, // offers the premium pass
	Free = 2,
	Premium = 3,
};

// The hero that the player looks at, and how to get it.
struct PreviewCharacterViewModel : ScreenViewModelBase
{
	NotifyCommand<bool> MakeCharacterVisible;
	NotifyCommand<float> RotateCharacter;
	Property<LocalizationId> Name;
	Property<LocalizationId> Description;
	Collection<std::shared_ptr<const VideoClip>> HeroVideoClips;
	NotifyCommand<CharacterSelectButtonType> SetType;
	NotifyCommand<int, int> SetProgressionCounter; // the level now, the level that brings the hero
	NotifyCommand<int, int, float> SetBoostText;   // parts collected, parts needed, the share that one ad brings
	Property<std::string> AdTimer;
	Property<rooftop::HeroOpenSpeedUpButtonType> HeroOpenSpeedUpButtonType;
	ProcessingButtonViewModel BoostButton;
	Property<std::string> BattlePassPriceText;
	Property<std::string> BattlePassFullPriceText;
	Property<bool> BattlePassHasDiscount;
	Property<std::string> BattlePassDiscountText;
	Property<int> BattlePassButtonText;            // the level that brings the hero
	Property<PreviewCharacterBattlePassType> BattlePassLevelButtonType;
	ActionCommand BuyBattlePass;
	Property<bool> IsPurchaseProcessing;
	ActionCommand MoveToProgression;
	ActionCommand Boost;
	ActionCommand ShowHeroBox;
	NotifyCommand<int, CompleteAction> PlayPercentChangeAnimation;

	SHOWN_WITH(ScreenViewModelBase, Name, Description, SetType, SetProgressionCounter, SetBoostText, (AdTimer, AdsTimer),
		HeroOpenSpeedUpButtonType, BattlePassPriceText, BattlePassFullPriceText, BattlePassHasDiscount,
		BattlePassDiscountText, BattlePassButtonText, BattlePassLevelButtonType, IsPurchaseProcessing,
		PlayPercentChangeAnimation)
};

} // namespace rooftop
