#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/maths/Color.h"
#include "base/maths/Vector3.h"
#include "ui/core/View.h"
#include "ui/popups/SettingsToggleViewModel.h"

namespace rooftop {

class Image;
class Label;

// How a switch looks when it is on, or off.
struct ToggleState
{
	Vector3 LocalPosition; // of the knob
	rooftop::Color Color;  // of the state's own label
	SpriteAssetId Sprite;  // the knob

	DESCRIBED(ToggleState)
};

class SettingsToggleView : public View<SettingsToggleView, SettingsToggleViewModel>
{
public:
	Ref<PointerEvents> Triggers; // clicks as soon as a finger touches it; without it the switch only shows
	Ref<Image> ToggleIcon;
	ToggleState OnState;
	ToggleState OffState;
	Ref<Label> OnStateLabel;
	Ref<Label> OffStateLabel;

	void SetIsEnable(bool isEnabled);

	void WhenCreated() override;

	DESCRIBED(SettingsToggleView)

private:
	Subscription _touch;
};

} // namespace rooftop
