/*
 * Declares two button views that share the same pair of setters and each drive a
 * `ProgressionButtonAnimation`. The first also has an icon and a glow image, named like the sprite
 * properties of its view model; the battle pass button has neither.
 */
#pragma once

#include "engine/canvas/Image.h"
#include "ui/battle/ProgressionButtonViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class ProgressionButtonAnimation;

class ProgressionButtonView : public View<ProgressionButtonView, ProgressionButtonViewModel>
{
public:
	Ref<ProgressionButtonAnimation> ButtonAnimation;
	Ref<Image> IconImage;
	Ref<Image> GlowImage;

	void SetIsEnabled(bool isEnabled);
	void SetIsHighlighted(bool isHighlighted);

	DESCRIBED(ProgressionButtonView)
};

class BattlePassButtonView : public View<BattlePassButtonView, BattlePassButtonViewModel>
{
public:
	Ref<ProgressionButtonAnimation> ButtonAnimation;

	void SetIsEnabled(bool isEnabled);
	void SetIsHighlighted(bool isHighlighted);

	DESCRIBED(BattlePassButtonView)
};

} // namespace rooftop
