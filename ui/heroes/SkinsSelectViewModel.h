#pragma once

#include "base/ids/CharacterSkinId.h"
#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "ui/core/ScreenViewModelBase.h"
#include "ui/widgets/ProcessingButtonViewModel.h"

#include <string>
#include <vector>

namespace rooftop {

// How a skin can be had.
enum class CharacterSkinCellType
{
	Obtained = 0,
	Get = 1, // for nothing
	Cash = 2,
	Ad = 3,
	Goal = 4,
	Shop = 5,
	EventMission = 6,
	DailyReward = 7,
};

struct SkinCellViewModel : ComponentViewModelBase
{
	Property<Ref<SceneObject>> ViewObject; // set by the view
	Property<bool> CanObtainSkinWithGoal;
	Property<CharacterSkinId> SkinId;
	Property<CharacterSkinCellType> CellType;
	Property<bool> IsSelected;
	Property<SpriteAssetId> Icon;
	NotifyCommand<SkinCellViewModel&> TryGetSkin;
	NotifyCommand<CharacterSkinId> GoalTipClick;
	Property<std::string> CashPrice;
	Property<std::string> GoalText;
	Property<LocalizationId> GoalTextKey;  // in place of the text
	Property<SpriteAssetId> GoalIcon;
	Property<LocalizationId> GoalDescriptionKey;
	ProcessingButtonViewModel WatchAdButton;
	int GoalCount = 0; // for the description; set before it

	SHOWN_WITH(ComponentViewModelBase, CellType, (IsSelected, ActiveBorder), Icon, (CashPrice, MoneyText), GoalText,
		GoalTextKey, GoalIcon, GoalDescriptionKey)
};

struct SkinsSelectViewModel : ScreenViewModelBase
{
	std::vector<std::shared_ptr<SkinCellViewModel>> Skins;
	ActionCommand Create; // the cells from `Skins`
	NotifyCommand<float> RotateCharacter;

	SHOWN_WITH(ScreenViewModelBase, Create)
};

} // namespace rooftop
