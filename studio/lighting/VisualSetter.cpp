/*
 * Moves a scene through a list of palettes by way of the Provider. NextVisual picks and stores an
 * index, and UpdateVisual prepares that palette and then sets the blend to 1 at once or runs it
 * over SwitchDuration. With AutoSetVisual on and InstantSwith off, NextVisual also books its own
 * next call.
 */
#include "studio/lighting/VisualSetter.h"

#include "base/random/Random.h"
#include "studio/routines/CoroutineExtention.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(VisualSetter, Component, AutoSetVisual, SwitchMethod, InstantSwith, SwitchDuration, Provider,
	Palettes)

void VisualSetter::WhenStarted()
{
	if (!AutoSetVisual)
		return;
	// A linear step adds 1, so -1 makes the first one land on palette 0.
	_currentVisual.SetValue(-1);
	NextVisual();
}

void VisualSetter::NextVisual()
{
	const int count = Palettes.Count();
	if (SwitchMethod != SwitchMethod::None && count > 0)
	{
		const int next = SwitchMethod == SwitchMethod::Linear ? _currentVisual.Value() + 1
			: Random::OfEngine().Next(0, count);
		// Wraps at the end: with 3 palettes, 2 + 1 = 3 becomes 0.
		_currentVisual.SetValue(next % count);
		UpdateVisual(_currentVisual.Value());
	}
	// A call from outside restarts the wait, so two chains of steps never run side by side.
	_next.Stop();
	if (AutoSetVisual && !InstantSwith)
		_next = CoroutineExtention::WaitAndStart(*this, SwitchDuration + 0.1f, [this] { NextVisual(); });
}

void VisualSetter::UpdateVisual(int palette)
{
	PrepareVisual(palette);
	if (InstantSwith)
		return SetVisual(1);
	// An unfinished blend would go on setting values against the new one.
	_coroutine.Stop();
	auto blend = [this](float value) { SetVisual(value); };
	_coroutine = CoroutineExtention::StartLerp(*this, SwitchDuration, blend);
}

void VisualSetter::UpdateVisual(const std::shared_ptr<const Palette>& palette)
{
	auto found = std::ranges::find(Palettes, palette);
	UpdateVisual(static_cast<int>(found - Palettes.begin()));
}

void VisualSetter::PrepareVisual(int palette)
{
	if (palette < 0 || palette >= Palettes.Count())
		return;
	_currentPalette = Palettes[palette];
	if (Provider)
		Provider->Prepare(_currentPalette);
}

void VisualSetter::SetVisual(float value)
{
	if (Provider)
		Provider->SetVisual(value);
}

void VisualSetter::UpdateCurrentPalette()
{
	if (!_currentPalette || !Provider)
		return;
	Provider->PaletteForSave = _currentPalette;
	Provider->SaveToPalette();
}

} // namespace rooftop
