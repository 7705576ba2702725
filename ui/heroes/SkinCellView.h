/*
 * Declares a cell that serves every way to get a skin: it holds the controls for all of them, and
 * `SetCellType` shows those of the current type. The other setters only fill in content and don't
 * look at the type.
 */
#pragma once

#include "engine/localisation/LocalizedString.h"
#include "ui/core/View.h"
#include "ui/heroes/SkinsSelectViewModel.h"

namespace rooftop {

class Image;
class Label;
class LocalizedLabel;
class ProcessingButtonView;
class Tip;

// A skin, and the one way to get it.
class SkinCellView : public View<SkinCellView, SkinCellViewModel>
{
public:
	Ref<rooftop::Button> Button;        // the whole cell
	Ref<SceneObject> ActiveBorder;
	Ref<Image> SkinIcon;                // its material knows "_Grayscale"
	SpriteAssetId SkinDefaultSprite;
	Ref<SceneObject> Sparkle;
	Ref<rooftop::Button> GetButton;
	Ref<rooftop::Button> MoneyButton;
	Ref<Label> MoneyText;
	// Shown and hidden in place of `AdsButton`, which `SetCellType` doesn't switch by itself.
	Ref<SceneObject> AdsRoot;
	Ref<rooftop::Button> AdsButton;
	Ref<ProcessingButtonView> WatchAdProcessingButton;
	Ref<rooftop::Button> GoalButton;
	// Filled either with the progress in `SpecificValueString` or with a term of its own.
	Ref<LocalizedLabel> GoalText;
	LocalizedString SpecificValueString; // takes the progress towards the goal
	Ref<Image> GoalIcon;
	Ref<rooftop::Button> ShopButton;
	Ref<rooftop::Button> EventMissionButton;
	Ref<rooftop::Button> DailyRewardButton;
	// Opened by the goal button and by a click on a cell of type `Goal`.
	Ref<rooftop::Tip> Tip;
	Ref<LocalizedLabel> TipText;

	void SetCellType(CharacterSkinCellType type);
	void SetIcon(const SpriteAssetId& icon);
	void SetGoalText(const std::string& progress);
	void SetGoalTextKey(const LocalizationId& term);
	void SetGoalIcon(const SpriteAssetId& icon);
	void SetGoalDescriptionKey(const LocalizationId& term);

	DESCRIBED(SkinCellView)

protected:
	void OnBind() override;

private:
	void OnCellClick();
};

} // namespace rooftop
