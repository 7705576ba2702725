/*
 * Shows a collected reward in the form that its type asks for. SetType picks the layout and the
 * title of the equip button, and the other setters then fill in the parts, many of them inside
 * Reward. Pictures and clips go to one of two film views by the current type, so the type has to
 * come before them.
 */
#include "ui/progress/DistrictProgressionCollectRewardView.h"

#include "engine/canvas/LocalizedLabel.h"
#include "engine/scene/SceneObject.h"
#include "ui/progress/RewardLayout.h"
#include "ui/widgets/ProcessingButtonView.h"
#include "ui/widgets/SkinPicture.h"

namespace rooftop {

DESCRIBE_DERIVED(DistrictProgressionCollectRewardView, ViewBase, DistrictIcon, Reward, TitleImage, ExitButton,
	EquipButton, EquipButtonTitle, NextButton, NextButtonAdsIcon, WatchAdProcessingButton, CharacterButtonString,
	GadgetButtonString, SkinButtonString, SkillIcon, SkillVideo, Combos, SkillDescription)

void DistrictProgressionCollectRewardView::OnBind()
{
	DistrictProgressionCollectRewardViewModel& reward = *ViewModel();
	BindChild(*WatchAdProcessingButton, reward.WatchAdButton);
	OnClick(*EquipButton, reward.Equip);
	OnClick(*NextButton, reward.TryGet);
	// The lambda still uses the view after Close was executed, so the handlers of Close must not
	// destroy it at once.
	OnClick(*ExitButton, [this] {
		ViewModel()->Close.Execute();
		Reward->VideoPlayer->EndRound();
	});
}

void DistrictProgressionCollectRewardView::SetType(DistrictProgressionRewardViewType type)
{
	// This overwrites the title in the view model itself, so the new reward's title has to be set
	// after its type.
	ViewModel()->TitleText.Set(LocalizationId(""));
	Reward->SetType(type, ViewModel()->HeroVideoClips);
	// Other types, such as Skill, leave the button with the title it had.
	if (type == DistrictProgressionRewardViewType::Character)
		EquipButtonTitle->SetTerm(CharacterButtonString.Term());
	else if (type == DistrictProgressionRewardViewType::Gadget)
		EquipButtonTitle->SetTerm(GadgetButtonString.Term());
	else if (type == DistrictProgressionRewardViewType::Skin)
		EquipButtonTitle->SetTerm(SkinButtonString.Term());
}

void DistrictProgressionCollectRewardView::SetTitleImage(const SpriteAssetId& image)
{
	// Without an image the title picture is hidden and keeps its old sprite, which the next real
	// image replaces.
	SetShown(TitleImage, !image.IsMissingOrEmpty());
	if (!image.IsMissingOrEmpty())
		TitleImage->Sprite = image;
}

void DistrictProgressionCollectRewardView::SetTitleText(const LocalizationId& term) { Reward->TitleText->SetTerm(term); }

void DistrictProgressionCollectRewardView::SetCashAmount(const std::string& amount) { Reward->SetCashAmount(amount); }

void DistrictProgressionCollectRewardView::SetIconImage(const SpriteAssetId& icon) { Reward->SetIcon(icon); }

// Skills have a film view of their own.
Film& DistrictProgressionCollectRewardView::FindFilm() const
{
	// The type is looked up at each call. If it changed between the preview and the clip, they
	// would end up in different film views.
	return ViewModel()->Type.Value() == DistrictProgressionRewardViewType::Skill ? *SkillVideo : *Reward->VideoPlayer;
}

void DistrictProgressionCollectRewardView::SetVideoPreview(const SpriteAssetId& picture)
{
	FindFilm().Preview->Sprite = picture;
}

void DistrictProgressionCollectRewardView::SetVideoClip(const std::shared_ptr<const VideoClip>& clip)
{
	// A null clip starts nothing, and it doesn't stop a film that is already playing.
	if (clip)
		FindFilm().Play(clip);
}

void DistrictProgressionCollectRewardView::SetSkillSprite(const SpriteAssetId& icon)
{
	// Unlike the title picture, the icon isn't hidden when there is no image: the last one stays.
	if (!icon.IsMissingOrEmpty())
		SkillIcon->Sprite = icon;
}

// Once the description was hidden, it stays hidden until another kind of reward comes.
void DistrictProgressionCollectRewardView::SetSkillDescription(const LocalizationId& term)
{
	if (term == LocalizationId(""))
		SetShown(SkillDescription, false);
	// The term is set even if the description has just been hidden.
	SkillDescription->SetTerm(term);
}

void DistrictProgressionCollectRewardView::SetSkinImage(const SpriteAssetId& image) { Reward->SkinPicture->Set(image); }

} // namespace rooftop
