/*
 * Switches a skin's highlight on and off and fades the strength of its looks. Each public method
 * returns early without a highlight, so Fade and Refresh can rely on having one. Enabling a look
 * sets its flag and colours, starts the fade and refreshes at once.
 */
#include "game/units/UnitHighlight.h"

#include "engine/rendering/OutlineHighlight.h"

namespace rooftop {

UnitHighlight::UnitHighlight(OutlineHighlight* highlight) : _highlight(highlight) {}

void UnitHighlight::Refresh()
{
	_highlight->IsHighlighted = _outline.IsEnabled || _fresnel.IsEnabled || _overlay.IsEnabled || _seeThrough;
}

// Fades from the present strength. The last fade must end, or else it would go on once a shorter new one is over.
Tween& UnitHighlight::Fade(Look& look, float OutlineHighlight::*strength, float end, float duration)
{
	// Each look has its own tween, so this stops no fade of the other looks.
	look.Change.Kill();
	const auto set = [strength](OutlineHighlight& highlight, float value) { highlight.*strength = value; };
	look.Change = Tween::To(*_highlight, strength, set, end, duration);
	return look.Change;
}

void UnitHighlight::SetOutline(bool isEnabled, float duration)
{
	if (!_highlight)
		return;
	_outline.IsEnabled = isEnabled;
	Fade(_outline, &OutlineHighlight::Outline, isEnabled ? 1.0f : 0.0f, duration);
	Refresh();
}

void UnitHighlight::SetSeeThrough(SeeThroughMode mode)
{
	if (!_highlight)
		return;
	// This look has no strength to fade; any mode but Never keeps the highlight on.
	_seeThrough = mode != SeeThroughMode::Never;
	_highlight->SeeThrough = mode;
	Refresh();
}

void UnitHighlight::EnableFresnel(float strength, float power, const Color& color, float duration)
{
	if (!_highlight)
		return;
	_fresnel.IsEnabled = true;
	_highlight->InnerGlowColor = color;
	_highlight->InnerGlowWidth = power;
	Fade(_fresnel, &OutlineHighlight::InnerGlow, strength, duration);
	Refresh();
}

void UnitHighlight::DisableFresnel(float duration)
{
	if (!_highlight)
		return;
	_fresnel.IsEnabled = false;
	// The highlight must stay on while the glow fades, so the refresh waits for the end. It then
	// reads all flags afresh: with the overlay still enabled, the skin stays highlighted.
	Fade(_fresnel, &OutlineHighlight::InnerGlow, 0, duration).OnComplete([this] { Refresh(); });
}

void UnitHighlight::EnableOverlay(float strength, float blending, const Color& color, float duration)
{
	if (!_highlight)
		return;
	_overlay.IsEnabled = true;
	_highlight->OverlayColor = color;
	_highlight->OverlayBlending = blending;
	Fade(_overlay, &OutlineHighlight::Overlay, strength, duration);
	Refresh();
}

void UnitHighlight::DisableOverlay(float duration)
{
	if (!_highlight)
		return;
	_overlay.IsEnabled = false;
	// Waits like the fresnel, since a refresh now could cut the fade short.
	Fade(_overlay, &OutlineHighlight::Overlay, 0, duration).OnComplete([this] { Refresh(); });
}

} // namespace rooftop
