#pragma once

#include "studio/canvas/UpdatableText.h"
#include "studio/routines/CoroutineContainer.h"
#include "ui/battle/input/ReloadBase.h"

namespace rooftop {

class SegmentedBar;
struct AnimationClip;

// Shows only the icon.
class DefaultPanel : public ReloadBase
{
	DESCRIBED(DefaultPanel)
};

// Counts down the seconds, and uncovers the icon meanwhile.
class CooldownPanel : public ReloadBase
{
public:
	Ref<Image> CooldownImage;
	UpdatableText CooldownText;

	void SetIsActive(bool isActive) override;
	void SetCooldown(float progress, float duration) override;

	DESCRIBED(CooldownPanel)
};

// A ring with a part for each charge, of which the last fills up, and their number.
class ChargePanel : public ReloadBase
{
public:
	Ref<Image> ChargeCooldown;
	Ref<SegmentedBar> ChargesBarMain;
	Ref<SegmentedBar> ChargesBarBg;
	UpdatableText ChargeCount;

	void SetIsActive(bool isActive) override;
	void SetStartData(float charges, float maxCharges) override;
	void SetCharges(float progress, float maxCharges) override;

	DESCRIBED(ChargePanel)

private:
	void SetSegments(float count);
	void ChangeChargeCount(float missingCharges);
	void UpdateChargeCount(int maxCharges, int charges) const;

	int _currentCharge = -1; // missing whole charges, as last shown
};

// Fills with skill energy, and burns while there is enough.
class UltimatePanel : public ReloadBase
{
public:
	Ref<AnimationPlayer> ActiveAnimation;
	Ref<Image> BackgroundImage;
	Ref<Image> FlameImage;
	Ref<Image> ActiveImage;
	std::shared_ptr<const AnimationClip> ActivateAnimationClip; // once, and then the next one
	std::shared_ptr<const AnimationClip> ActiveAnimationClip;
	Ref<Image> FillProgress;
	Color FillColorStart;
	Color FillColorEnd;
	SpriteAssetId ActiveUltimateSprite;
	SpriteAssetId NonActiveUltimateSprite;

	void SetAnimationActive(bool isActive) override;
	void SetFillProgress(float progress) override;

	void WhenDisabled() override { StopAnimation(); }

	DESCRIBED(UltimatePanel)

private:
	Flow<> Burn();
	void StopAnimation();

	CoroutineContainer _routine;
};

// Fills while a passive skill recovers, and tells how many charges it has.
class PassiveCooldownPanel : public ReloadBase
{
public:
	Ref<Image> CooldownImage;
	UpdatableText CooldownText;

	void SetIsActive(bool isActive) override;
	void SetStartData(float charges, float maxCharges) override;
	void SetCooldown(float progress, float duration) override;

	DESCRIBED(PassiveCooldownPanel)
};

} // namespace rooftop
