#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/maths/Gradient.h"
#include "base/maths/Vector2.h"
#include "ui/core/ComponentViewModelBase.h"
#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

// One reward along the bar.
struct ArenaContentViewModel : ComponentViewModelBase
{
	int LevelRequired = 0;
	Vector2 IconScale;
	Property<SpriteAssetId> ContentIcon;
	Property<bool> IsCollected;
	Property<bool> IsFlip;
	Property<Vector2> IconOffset;
	Property<float> ZRotationAngle; // degrees

	SHOWN_WITH(ComponentViewModelBase, ContentIcon, (IsCollected, CollectedIndicators), (IsFlip, Flip), IconOffset,
		ZRotationAngle)
};

// What the player reached in the arena; asks whether to go on.
struct ArenaMissionCompleteViewModel : PopupViewModelBase
{
	int ArenaMissionsProgressBarCount = 0; // set before all else
	Property<int> RewardAmount;
	Collection<std::shared_ptr<ArenaContentViewModel>> Items;
	Property<Color> MainColor;
	Property<LocalizationId> ProgressLabel;
	Property<LocalizationId> RewardLabel;
	Property<LocalizationId> RewardDescription;
	Property<SpriteAssetId> RewardSprite;
	Property<bool> IsLeaveButtonEnabled;
	Property<Gradient> SliderFillGradient;
	ActionCommand Clear;
	ActionCommand Continue;
	ActionCommand Exit;
	NotifyCommand<int, bool> SetMissionCountText; // finished missions; whether to leave out the bar

	SHOWN_WITH(PopupViewModelBase, MainColor, SliderFillGradient, RewardAmount, (ProgressLabel, ProgressLocalized),
		(RewardLabel, RewardResourceLabel), (RewardDescription, RewardDescriptionLocalized), RewardSprite,
		(IsLeaveButtonEnabled, ExitButton), (Items, Item), Clear, SetMissionCountText)
};

} // namespace rooftop
