/*
 * Declares the view of a collected reward. RewardLayout holds the parts that the kinds share, such
 * as title, icon, cash and film, while skills have an icon, film, combos and description of their
 * own here. The setters are driven by the view model's properties, with SetType first because
 * others depend on the type.
 */
#pragma once

#include "engine/canvas/Image.h"
#include "engine/localisation/LocalizedString.h"
#include "ui/core/View.h"
#include "ui/core/ViewList.h"
#include "ui/heroes/SkillComboView.h"
#include "ui/progress/DistrictProgressionCollectRewardViewModel.h"

namespace rooftop {

class Film;
class LocalizedLabel;
class ProcessingButtonView;
class RewardLayout;
class SkinPicture;

class DistrictProgressionCollectRewardView
	: public View<DistrictProgressionCollectRewardView, DistrictProgressionCollectRewardViewModel>
{
public:
	Ref<Image> DistrictIcon;
	Ref<RewardLayout> Reward;
	Ref<Image> TitleImage;
	Ref<Button> ExitButton;
	Ref<Button> EquipButton;
	Ref<LocalizedLabel> EquipButtonTitle;
	Ref<Button> NextButton;
	Ref<SceneObject> NextButtonAdsIcon;
	Ref<ProcessingButtonView> WatchAdProcessingButton;
	// SetType gives one of these three to EquipButtonTitle, by the kind of reward.
	LocalizedString CharacterButtonString;
	LocalizedString GadgetButtonString;
	LocalizedString SkinButtonString;
	Ref<Image> SkillIcon;
	Ref<Film> SkillVideo;
	// Filled from the view model's ComboViewModels.
	ViewList<SkillComboView> Combos;
	Ref<LocalizedLabel> SkillDescription;

	void SetType(DistrictProgressionRewardViewType type);
	void SetTitleImage(const SpriteAssetId& image);
	void SetTitleText(const LocalizationId& term);
	void SetCashAmount(const std::string& amount);
	void SetIconImage(const SpriteAssetId& icon);
	void SetVideoPreview(const SpriteAssetId& picture);
	void SetVideoClip(const std::shared_ptr<const VideoClip>& clip);
	void SetSkillSprite(const SpriteAssetId& icon);
	void SetSkillDescription(const LocalizationId& term);
	void SetSkinImage(const SpriteAssetId& image);

	DESCRIBED(DistrictProgressionCollectRewardView)

protected:
	void OnBind() override;

private:
	// Returns a reference to a film view, so the one that belongs to the current type must be
	// assigned.
	Film& FindFilm() const;
};

} // namespace rooftop
