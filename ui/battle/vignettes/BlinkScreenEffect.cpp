/*
 * Runs a blink as a coroutine that leads the image's colour along a curve between two colours.
 * Stop ends it and puts the image back to the curve's start, as enabling the component does.
 */
#include "ui/battle/vignettes/BlinkScreenEffect.h"

#include "engine/canvas/Image.h"
#include "engine/scene/SceneObject.h"
#include "studio/routines/CoroutineExtention.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(BlinkScreenEffectSettings, VignetteBlinkConfig, Image)
DESCRIBE_DERIVED(BlinkScreenEffect, Component, BlinkBG, Settings)

void BlinkScreenEffect::SetSettings(const BlinkScreenEffectSettings& settings)
{
	BlinkBG->Sprite = settings.Image;
	// Keeps only the base part; the picture has no place in Settings and went to the image above.
	Settings = settings;
}

void BlinkScreenEffect::Blink()
{
	if (!_blink.IsPlaying() || Settings.InterruptPreviousBlink)
		_blink.Start(Run());
}

void BlinkScreenEffect::Stop()
{
	_blink.Stop();
	ResetScreen();
}

Flow<> BlinkScreenEffect::Run()
{
	// The settings are read anew each round, so switching Loop off ends the blink after the round
	// under way.
	do
	{
		BlinkBG->Object().SetActive(true);
		co_await CoroutineExtention::StartLerp(Settings.Duration, [this](float time) { ShowColor(time); });
		BlinkBG->Object().SetActive(Settings.ImageAlwaysActive);
	} while (Settings.Loop);
}

void BlinkScreenEffect::ResetScreen()
{
	ShowColor(0);
	BlinkBG->Object().SetActive(Settings.ImageAlwaysActive);
}

void BlinkScreenEffect::ShowColor(float time)
{
	// A curve value of 0.25 gives a quarter of the way to ShowColor; 1.2 counts as 1.
	BlinkBG->Color = Lerp(Settings.HideColor, Settings.ShowColor, std::clamp(Settings.Curve.Evaluate(time), 0.0f, 1.0f));
}

} // namespace rooftop
