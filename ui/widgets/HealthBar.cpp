/*
 * Shows health on two sliders: after a hit Health moves first, and Impact trails behind it to show
 * what was lost. The bar is activated once, as soon as it has a configuration and is running;
 * until then a hit only stores its value. Each new value first ends the running animation, so that
 * a single one moves the fills at a time. Blinking at low health runs beside it in a flow of its
 * own and touches only the colours.
 */
#include "ui/widgets/HealthBar.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Slider.h"
#include "engine/flow/Waits.h"
#include "studio/routines/CoroutineExtention.h"
#include "ui/widgets/HealthBarConfiguration.h"

namespace rooftop {

DESCRIBE_DERIVED(HealthBar, Component, Root, Health, Impact, Separator, IgnoreChangeAlpha, IsSkipPlayEnableAnimation)

namespace {

const ShaderProperty FirstColor("_Color1");
const ShaderProperty SecondColor("_Color2");

void SetFill(const Ref<Slider>& bar, float value)
{
	if (bar)
		bar->SetValue(value);
}

void Paint(const Ref<Slider>& bar, const Color& first, const Color& second)
{
	if (!bar || !bar->FillImage)
		return;
	auto& colors = bar->FillImage->OwnMaterial().Colors;
	colors[FirstColor] = first;
	colors[SecondColor] = second;
}

void Paint(const Ref<Slider>& bar, const Gradient& gradient) { Paint(bar, gradient.Evaluate(0), gradient.Evaluate(1)); }

} // namespace

void HealthBar::WhenCreated()
{
	_canvasGroup = Object().FindInParents<CanvasGroup>();
}

void HealthBar::WhenEnabled()
{
	// Health set while the bar was hidden starts no blinking, so that is caught up here.
	if (_isActivated)
		FollowLowHealth();
	else
		Activate();
}

void HealthBar::SetConfiguration(std::shared_ptr<const HealthBarConfiguration> configuration)
{
	if (!configuration)
		return;
	_configuration = std::move(configuration);
	Paint(Health, _configuration->HealthColor);
	Paint(Impact, _configuration->HealthImpactColor);
	Activate();
}

// The bar appears like this only once in its life, even if it is used again for somebody else.
void HealthBar::Activate()
{
	// WhenEnabled and SetConfiguration both come here, in either order; whichever completes the
	// conditions activates the bar.
	if (_isActivated || !_configuration || !IsRunning())
		return;
	_isActivated = true;
	if (_configuration->PlayInitializeAnimation && !IsSkipPlayEnableAnimation)
		return _animation.Start(Appear());
	SetFill(Health, _currentHealth);
	SetFill(Impact, _currentHealth);
	if (!IsSkipPlayEnableAnimation)
		ApplyBaseAlpha();
}

void HealthBar::SetHealthImpact(float value)
{
	SetHealth(value);
	if (_isActivated)
		_animation.Start(ShowImpact());
}

void HealthBar::SetHealthNoImpact(float value)
{
	SetHealth(value);
	SetFill(Health, value);
}

void HealthBar::Reset()
{
	EndAnimation();
	SetFill(Health, 1);
	SetFill(Impact, 1);
}

void HealthBar::SetHealth(float value)
{
	// This comes before the new value is stored, so an interrupted appearance settles at the old
	// health and the impact can move from there.
	EndAnimation();
	_currentHealth = _isActivated ? _configuration->HealthPattern.Evaluate(value) : value;
	if (_isActivated)
		FollowLowHealth();
}

// Works only while the bar is seen: idle bars wait in pools with the health of the dead.
void HealthBar::FollowLowHealth()
{
	const LowHealthAnimationConfiguration& low = _configuration->LowHealthAnimation;
	// With a condition of 0.3, health of exactly 0.3 blinks and 0.31 does not. A blink that is
	// already pending is left alone, so further hits don't restart it.
	if (!low.IsActive || _currentHealth > low.HealthCondition)
	{
		_blink.Stop();
		Paint(Health, _configuration->HealthColor);
	}
	else if (IsRunning() && !_blink.IsPending())
		_blink = Flows().Start(Blink());
}

Flow<> HealthBar::Blink()
{
	for (;;)
		co_await CoroutineExtention::StartLerp(_configuration->LowHealthAnimation.BlinkDuration, [this](float part) {
			const Color color = _configuration->LowHealthAnimation.ColorLoop.Evaluate(part);
			Paint(Health, color, color);
		});
}

Flow<> HealthBar::Appear()
{
	_isAppearing = true;
	// Kept as the base that ShowAppearance adds to; reading the scales anew at every step would
	// pile up the growth.
	_rootScale = Root->LocalScale();
	_separatorScale = Separator->LocalScale();
	co_await CoroutineExtention::StartLerp(_configuration->InitializeAnimation.AnimationDuration,
		[this](float part) { ShowAppearance(part); });
	_isAppearing = false;
	ApplyBaseAlpha();
}

void HealthBar::ShowAppearance(float part)
{
	const ShowHealthBarAnimationConfiguration& look = _configuration->InitializeAnimation;
	const float health = _currentHealth * look.FillHealthPattern.Evaluate(part);
	if (Health && Health->FillImage)
		Health->FillImage->Color = look.Color.Evaluate(part);
	SetFill(Health, health);
	SetFill(Impact, health);
	Root->SetLocalScale(_rootScale + look.PanelScale * Clamp01(look.ScalePattern.Evaluate(part)));
	Separator->SetLocalScale(
		_separatorScale + look.SeparatorScale * Clamp01(look.SeparatorScalePattern.Evaluate(part)));
}

Flow<> HealthBar::ShowImpact()
{
	SetAlpha(_configuration->TakeHitAlpha);
	co_await Move(Health, _configuration->ImpactMainDuration, 0);
	co_await Seconds(_configuration->ImpactDelay);
	co_await Move(Impact, _configuration->ImpactShowDuration, 0.5f);
}

// Moves a fill to the health, while the separator goes through half of its pulse.
Flow<> HealthBar::Move(Ref<Slider>& fill, float duration, float pulseStart)
{
	const float start = fill ? fill->Value() : 0;
	// For a hit from 0.8 to 0.5, a part of 0.5 gives a fill of 0.65; for Impact the pulse is then
	// at 0.5 + 0.25 = 0.75. The referenced fill must outlive the flow, as the members Health and
	// Impact do.
	auto move = [this, &fill, start, pulseStart](float part) {
		SetFill(fill, Lerp(start, _currentHealth, part));
		ShowPulse(pulseStart + part / 2);
	};
	co_await CoroutineExtention::StartLerp(duration, move);
}

void HealthBar::ShowPulse(float part)
{
	Separator->SetLocalScale(
		Vector3::One + _configuration->SeparatorScale * Clamp01(_configuration->SeparatorScalePattern.Evaluate(part)));
}

// Sizes and colours get their last values, or the bar would keep those of the moment.
void HealthBar::EndAnimation()
{
	if (!_animation.IsPlaying())
		return;
	_animation.Stop();
	// A stopped Appear never gets to clear its flag, so it is cleared here; its old value tells
	// which animation's last look to apply.
	if (!std::exchange(_isAppearing, false))
		return ShowPulse(1);
	ShowAppearance(1);
	ApplyBaseAlpha();
}

void HealthBar::SetAlpha(float alpha)
{
	if (_canvasGroup && !IgnoreChangeAlpha)
		_canvasGroup->Opacity = alpha;
}

void HealthBar::ApplyBaseAlpha()
{
	if (!_configuration)
		return;
	// The first entry that fits wins, so the list must go from low to high: with 0.2 before 0.5,
	// health of 0.1 gets the alpha for 0.2; the other way round it would get that for 0.5.
	for (const LowHealthAlpha& low : _configuration->LowHealthAlpha)
		if (_currentHealth <= low.Health)
			return SetAlpha(low.Alpha);
	SetAlpha(_configuration->DefaultAlpha);
}

} // namespace rooftop
