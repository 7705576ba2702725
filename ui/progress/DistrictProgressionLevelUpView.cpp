/*
 * Shows what a new level brings. Values set in the view model reach the setters here, and most of
 * these pass them on to the reward layout. For a skill reward, SetType starts a round of the skill
 * slots: ShowSkill writes the clip and title of a slot into the view model, whose bindings bring
 * them back to the setters, and Update moves on to the next slot when the time is up.
 */
#include "ui/progress/DistrictProgressionLevelUpView.h"

#include "engine/canvas/Label.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "ui/progress/DistrictProgressionSkillRewardView.h"
#include "ui/progress/RewardLayout.h"
#include "ui/widgets/SkinPicture.h"

namespace rooftop {

DESCRIBE_DERIVED(DistrictProgressionLevelUpView, ViewBase, DistrictIcon, LevelBg, ClaimButton, Background, LevelNumber,
	LevelUpText, Reward, SkillSprite, SkillSlots, SkillChangeDuration)

void DistrictProgressionLevelUpView::OnBind()
{
	// Emptied first, so that a second binding to the same view model doesn't add the slots twice.
	ViewModel()->SkillSlots.Clear();
	for (int i = 0; i < SkillSlots.Count(); ++i)
	{
		WhileBound(SkillSlots[i]->OnClickAction.Subscribe([this, i] { ShowSkill(i); }));
		ViewModel()->SkillSlots.Add(SkillSlots[i]);
	}
	OnClick(*ClaimButton, [this] {
		ViewModel()->Close.Execute();
		Reward->VideoPlayer->EndRound();
	});
}

void DistrictProgressionLevelUpView::SetTitleText(const LocalizationId& term) { Reward->TitleText->SetTerm(term); }

void DistrictProgressionLevelUpView::SetCashAmount(const std::string& amount) { Reward->SetCashAmount(amount); }

void DistrictProgressionLevelUpView::SetIconImage(const SpriteAssetId& icon) { Reward->SetIcon(icon); }

void DistrictProgressionLevelUpView::SetVideoPreview(const SpriteAssetId& picture)
{
	Reward->VideoPlayer->Preview->Sprite = picture;
}

void DistrictProgressionLevelUpView::SetVideoClip(const std::shared_ptr<const VideoClip>& clip)
{
	// Without a clip the player is left as it is.
	if (clip)
		Reward->VideoPlayer->Play(clip);
}

void DistrictProgressionLevelUpView::SetSkinImage(const SpriteAssetId& image) { Reward->SkinPicture->Set(image); }

void DistrictProgressionLevelUpView::SetType(DistrictProgressionRewardViewType type)
{
	using enum DistrictProgressionRewardViewType;
	// Ends a round of skills that an earlier type began, as Update does nothing while the slot is
	// None.
	_slot = None;
	Background->SetActive(type == Cash || type == Skill || type == Gadget);
	Reward->SetType(type, ViewModel()->HeroVideoClips);
	if (type != Skill)
		return;
	Reward->IconImage->Sprite = SkillSprite;
	ShowSkill(0);
}

void DistrictProgressionLevelUpView::ShowSkill(int slot)
{
	_slot = slot;
	_timeLeft = SkillChangeDuration;
	for (int i = 0; i < SkillSlots.Count(); ++i)
		SkillSlots[i]->SetActive(i == slot);
	ViewModel()->VideoClip.Set(SkillSlots[slot]->VideoClip);
	ViewModel()->TitleText.Set(SkillSlots[slot]->TitleKey);
}

void DistrictProgressionLevelUpView::Update()
{
	if (_slot == None)
		return;
	_timeLeft -= FrameLoop::Current().Time().UnscaledDeltaTime();
	if (_timeLeft <= 0)
		ShowSkill(FindNextSlot());
}

// There may be fewer skills than slots, and then the others are hidden.
int DistrictProgressionLevelUpView::FindNextSlot() const
{
	// With slots 0 and 1 active out of 4, the walk goes from 1 past 2 and 3 to 0. If no other slot
	// is active, it ends at the current one, which is then shown for another turn.
	int next = _slot;
	do
		next = (next + 1) % SkillSlots.Count();
	while (next != _slot && !SkillSlots[next]->Object().IsActive());
	return next;
}

} // namespace rooftop
