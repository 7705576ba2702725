#pragma once

#include "base/Ref.h"
#include "engine/tween/Tween.h"

namespace rooftop {

class OutlineHighlight;
enum class SeeThroughMode;
struct Color;

// The looks by which a unit stands out. Each comes and goes on its own, and the skin is highlighted while any of them is
// on. Nothing happens on a skin that has no highlight.
class UnitHighlight
{
public:
	explicit UnitHighlight(OutlineHighlight* highlight = nullptr);

	void SetOutline(bool isEnabled, float duration);
	void SetSeeThrough(SeeThroughMode mode);
	void EnableFresnel(float strength, float power, const Color& color, float duration);
	void DisableFresnel(float duration);
	void EnableOverlay(float strength, float blending, const Color& color, float duration);
	void DisableOverlay(float duration);

private:
	// One of the looks, whose strength changes bit by bit.
	struct Look
	{
		bool IsEnabled = false;
		Tween Change;
	};
	Tween& Fade(Look& look, float OutlineHighlight::*strength, float end, float duration);
	void Refresh();

	Ref<OutlineHighlight> _highlight;
	Look _outline;
	Look _fresnel;
	Look _overlay;
	bool _seeThrough = false;
};

} // namespace rooftop
