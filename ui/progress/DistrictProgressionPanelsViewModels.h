#pragma once

#include "base/ids/DistrictId.h"
#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/maths/Color.h"
#include "ui/core/ComponentViewModelBase.h"

#include <string>

namespace rooftop {

class SceneObject;

enum class DistrictProgressionHeaderButtonState
{
	None = 0,
	Active = 1,   // the district that is shown
	Enabled = 2,
	Disabled = 3, // locked
};

// The tab of a district.
struct DistrictProgressionHeaderButtonViewModel : ComponentViewModelBase
{
	Property<DistrictProgressionHeaderButtonState> State;
	Property<rooftop::DistrictId> DistrictId;
	Property<SpriteAssetId> Icon;
	Property<SpriteAssetId> Glow;
	Property<LocalizationId> Title;
	NotifyCommand<bool> SetScale;                                          // is it the active one
	Property<bool> IsRewardAvailable;
	Property<Ref<SceneObject>> ViewObject;                                 // set by the view
	NotifyCommand<rooftop::DistrictId> Click;
	ActionCommand PlayUnlockDistrictAnimation;
	NotifyCommand<rooftop::DistrictId> UnlockDistrictAnimationCompleted;
	ActionCommand UnlockInput;                                             // the unlock animation needs no lock any more
	ActionCommand StartBlinkAnimation;

	SHOWN_WITH(ComponentViewModelBase, Icon, (Glow, GlowImage), Title, SetScale, (IsRewardAvailable, Notification),
		PlayUnlockDistrictAnimation, StartBlinkAnimation)
};

struct DistrictProgressionHeaderButtonsViewModel : ComponentViewModelBase
{
	Collection<std::shared_ptr<DistrictProgressionHeaderButtonViewModel>> Items;
	ActionCommand MoveEmptyElementToEnd;

	SHOWN_WITH(ComponentViewModelBase, Items, MoveEmptyElementToEnd)
};

// What the player has done in a district: "3/10".
struct DistrictProgressionCounterViewModel : ComponentViewModelBase
{
	Property<Ref<SceneObject>> ViewObject; // set by the view
	Property<SpriteAssetId> Image;
	Property<LocalizationId> Label;
	Property<std::string> Counter;

	SHOWN_WITH(ComponentViewModelBase, Image, Label, Counter)
};

struct DistrictProgressionCountersViewModel : ComponentViewModelBase
{
	Collection<std::shared_ptr<DistrictProgressionCounterViewModel>> Members;
	Property<LocalizationId> DistrictName;
	Property<Color> DistrictFontColor;
	Property<SpriteAssetId> CounterBg;
	Property<SpriteAssetId> CounterDecor;

	SHOWN_WITH(ComponentViewModelBase, Members, DistrictName, DistrictFontColor, CounterBg, CounterDecor)
};

// The level of a district.
struct DistrictProgressionProgressViewModel : ComponentViewModelBase
{
	Property<Color> DistrictFontColor;
	Property<SpriteAssetId> ProgressBg;
	NotifyCommand<Color, Color> SetBarBgColor;         // from left to right
	NotifyCommand<Color, Color> SetBarFillColor;
	NotifyCommand<int, int, int, bool> SetProgression; // level, experience in it, experience it takes, is it the last

	SHOWN_WITH(ComponentViewModelBase, DistrictFontColor, ProgressBg, SetBarBgColor, SetBarFillColor, SetProgression)
};

} // namespace rooftop
