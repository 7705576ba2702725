/*
 * Holds the state of the hero selection screen, apart from how it is drawn. The screen owns a
 * collection of button view models, each with one hero's values and a command for its selection.
 * Values flow to the view through properties, while the click and the view's scene object come
 * back the other way.
 */
#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/SpriteAssetId.h"
#include "ui/core/ComponentViewModelBase.h"
#include "ui/core/ScreenViewModelBase.h"

namespace rooftop {

struct HealthBarConfiguration;
class SceneObject;

// How the player can get a hero. `Obtain` and `Dead` are heroes whom the player has.
enum class CharacterSelectButtonType
{
	// The view accepts the range from `Obtain` to `Dead`, so these two must stay first and last.
	Obtain = 0,
	AvailableForDiscoveryForPercents = 1,
	AvailableForDiscoveryInProgression = 2,
	AvailableForDiscoveryInBattlePass = 3,
	AvailableForDiscoveryInWorld = 4,
	AvailableForSpecialEvent = 5,
	Dead = 6,
};

struct ProgressViewModel : ComponentViewModelBase
{
	Property<int> CurrentValue;
	Property<int> TargetValue;

	SHOWN_WITH(ComponentViewModelBase, CurrentValue, TargetValue)
};

// One hero of the list.
struct CharacterSelectButtonViewModel : ComponentViewModelBase
{
	Property<int> CharacterSlotIndex;
	// Not shown by itself; the view reads it when the button is clicked.
	Property<rooftop::CharacterId> CharacterId;
	Property<SpriteAssetId> Icon;
	Property<bool> IsSelected;
	Property<bool> IsObtained;
	Property<bool> HasUpgrades;
	Property<std::shared_ptr<const rooftop::HealthBarConfiguration>> HealthBarConfiguration;
	Property<float> Health;              // 0 to 1
	Property<CharacterSelectButtonType> ButtonType;
	Property<Ref<SceneObject>> ViewObject; // set by the view
	ProgressViewModel ShardsProgress;
	NotifyCommand<rooftop::CharacterId> Select;

	// Each name has its counterpart in the view, a setter or, for `Icon`, the field.
	// `CharacterId`, `ViewObject`, `ShardsProgress` and `Select` are left out because `OnBind`
	// deals with them.
	SHOWN_WITH(ComponentViewModelBase, CharacterSlotIndex, Icon, IsSelected, IsObtained, HasUpgrades, HealthBarConfiguration,
		Health, ButtonType)
};

struct CharacterSelectViewModel : ScreenViewModelBase
{
	Collection<std::shared_ptr<CharacterSelectButtonViewModel>> Characters;
	ActionCommand SetLockedCharacterSlotButtonAsLastSibling;

	SHOWN_WITH(ScreenViewModelBase, Characters, SetLockedCharacterSlotButtonAsLastSibling)
};

} // namespace rooftop
