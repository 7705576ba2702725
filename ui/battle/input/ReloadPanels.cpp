/*
 * Draws the ways in which a skill button shows its reload. Each panel overrides just those setters
 * of ReloadBase that concern it, and the other calls end in an empty body. Progress goes straight
 * into fill amounts, bar segments and texts. Little is kept between calls: ChargePanel remembers
 * the last missing count to know when to bounce its number, and UltimatePanel holds the routine
 * that runs its two clips.
 */
#include "ui/battle/input/ReloadPanels.h"

#include "base/maths/Maths.h"
#include "engine/animation/AnimationPlayer.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/SegmentedBar.h"
#include "engine/flow/Waits.h"
#include "engine/tween/ObjectTweens.h"
#include "ui/effects/AnimationExtensions.h"

namespace rooftop {

DESCRIBE_DERIVED(DefaultPanel, ReloadBase)
DESCRIBE_DERIVED(CooldownPanel, ReloadBase, CooldownImage, CooldownText)
DESCRIBE_DERIVED(ChargePanel, ReloadBase, ChargeCooldown, ChargesBarMain, ChargesBarBg, ChargeCount)
DESCRIBE_DERIVED(UltimatePanel, ReloadBase, ActiveAnimation, BackgroundImage, FlameImage, ActiveImage,
	ActivateAnimationClip, ActiveAnimationClip, FillProgress, FillColorStart, FillColorEnd, ActiveUltimateSprite,
	NonActiveUltimateSprite)
DESCRIBE_DERIVED(PassiveCooldownPanel, ReloadBase, CooldownImage, CooldownText)

void CooldownPanel::SetIsActive(bool isActive)
{
	if (CooldownImage)
		CooldownImage->Object().SetActive(isActive);
}

void CooldownPanel::SetCooldown(float progress, float duration)
{
	if (CooldownImage)
		CooldownImage->FillAmount = 1 - progress;
	// Rounded up, so a started second still counts: 8 seconds at progress 0.3 leave 5.6 and show
	// 6. The clamp keeps the text from going below 0.
	CooldownText.Update(static_cast<int>(std::ceil(duration * (1 - Clamp01(progress)))));
}

void ChargePanel::SetIsActive(bool isActive)
{
	if (ChargeCooldown)
		ChargeCooldown->Object().SetActive(isActive);
}

void ChargePanel::SetStartData(float charges, float maxCharges)
{
	ChangeChargeCount(maxCharges - charges);
	SetSegments(std::floor(maxCharges));
	UpdateChargeCount(static_cast<int>(maxCharges), static_cast<int>(charges));
	if (ChargeCooldown)
		ChargeCooldown->FillAmount = charges / maxCharges;
}

void ChargePanel::SetCharges(float progress, float maxCharges)
{
	if (ChargeCooldown)
		ChargeCooldown->FillAmount = progress;
	// Progress covers all charges together: 0.5 of 3 is 1.5, so 1.5 of 3 segments are missing and
	// the text says 1.
	const float charges = Clamp01(progress) * maxCharges;
	ChangeChargeCount(ChargesBarMain->SegmentCount - charges);
	SetSegments(maxCharges);
	UpdateChargeCount(static_cast<int>(maxCharges), static_cast<int>(charges));
}

void ChargePanel::SetSegments(float count)
{
	ChargesBarMain->SegmentCount = count;
	ChargesBarBg->SegmentCount = count;
}

void ChargePanel::ChangeChargeCount(float missingCharges)
{
	ChargesBarMain->RemovedSegments = missingCharges;
	const int missing = static_cast<int>(std::floor(missingCharges));
	// The exchange stores the new count even where there is no text to bounce. After that only a
	// change of the whole number matters, as from 1.2 missing to 0.9.
	if (std::exchange(_currentCharge, missing) == missing || !ChargeCount.Text)
		return;
	SceneObject& text = ChargeCount.Text->Object();
	// Without this, a bounce that is still running would leave its half-way scale as the start of
	// the next.
	Tween::RewindAllOf(text);
	ObjectTweens::PunchScale(text, Vector3::One, 0.25f, 10, 1);
}

void ChargePanel::UpdateChargeCount(int maxCharges, int charges) const
{
	if (maxCharges == 1)
		ChargeCount.Update("");
	else
		ChargeCount.Update(charges);
}

void UltimatePanel::SetAnimationActive(bool isActive)
{
	// What ran before must end first, or an earlier Burn could still swap the clip after its wait.
	StopAnimation();
	if (isActive)
		_routine.Start(Burn());
	BackgroundImage->Sprite = isActive ? ActiveUltimateSprite : NonActiveUltimateSprite;
	FlameImage->Object().SetActive(isActive);
	ActiveImage->Object().SetActive(isActive);
}

Flow<> UltimatePanel::Burn()
{
	ActiveAnimation->Clip = ActivateAnimationClip;
	ActiveAnimation->Play();
	co_await Seconds(ActivateAnimationClip->Length);
	ActiveAnimation->Clip = ActiveAnimationClip;
	ActiveAnimation->Play();
}

void UltimatePanel::StopAnimation()
{
	_routine.Stop();
	if (ActiveAnimation)
		AnimationExtensions::StopAtStart(*ActiveAnimation);
}

void UltimatePanel::SetFillProgress(float progress)
{
	Color color = Lerp(FillColorStart, FillColorEnd, Clamp01(progress));
	// A full bar turns invisible. Below 1 the alpha of both colours is overridden with 1.
	color.a = progress < 1 ? 1.0f : 0.0f;
	FillProgress->Color = color;
	FillProgress->FillAmount = progress;
}

void PassiveCooldownPanel::SetIsActive(bool isActive)
{
	if (CooldownImage)
		CooldownImage->SetEnabled(isActive);
}

void PassiveCooldownPanel::SetStartData(float charges, float)
{
	// The text holds charges here, not seconds, and a part counts as a whole: 1.2 shows 2.
	CooldownText.Update(static_cast<int>(std::ceil(charges)));
}

void PassiveCooldownPanel::SetCooldown(float progress, float)
{
	if (CooldownImage)
		CooldownImage->FillAmount = progress;
}

} // namespace rooftop
