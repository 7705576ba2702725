#pragma once

#include "engine/canvas/Image.h"
#include "ui/core/View.h"
#include "ui/progress/DistrictProgressionLevelUpViewModel.h"

namespace rooftop {

class DistrictProgressionSkillRewardView;
class Label;
class LocalizedLabel;
class RewardLayout;

// Where a level brings any of several skills, it shows one after another.
class DistrictProgressionLevelUpView : public View<DistrictProgressionLevelUpView, DistrictProgressionLevelUpViewModel>
{
public:
	Ref<Image> DistrictIcon;
	Ref<Image> LevelBg;
	Ref<Button> ClaimButton;
	Ref<SceneObject> Background; // of rewards that don't stand in the world
	Ref<Label> LevelNumber;
	Ref<LocalizedLabel> LevelUpText;
	Ref<RewardLayout> Reward;
	SpriteAssetId SkillSprite;
	List<Ref<DistrictProgressionSkillRewardView>> SkillSlots = Empty;
	float SkillChangeDuration = 2; // seconds of real time

	void SetTitleText(const LocalizationId& term);
	void SetCashAmount(const std::string& amount);
	void SetIconImage(const SpriteAssetId& icon);
	void SetVideoPreview(const SpriteAssetId& picture);
	void SetVideoClip(const std::shared_ptr<const VideoClip>& clip);
	void SetType(DistrictProgressionRewardViewType type);
	void SetSkinImage(const SpriteAssetId& image);

	void Update() override;

	DESCRIBED(DistrictProgressionLevelUpView)

protected:
	void OnBind() override;

private:
	void ShowSkill(int slot);
	int FindNextSlot() const;

	static constexpr int None = -1;
	int _slot = None;
	float _timeLeft = 0;
};

} // namespace rooftop
