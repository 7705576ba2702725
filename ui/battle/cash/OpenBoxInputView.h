#pragma once

#include "base/ids/LocalizationId.h"
#include "ui/core/ViewPart.h"

namespace rooftop {

class AnimationPlayer;
class Button;
class LocalizedLabel;

// The button that opens a loot box. An animation points it out each time that it appears.
class OpenBoxInputView : public ViewPart
{
public:
	Ref<AnimationPlayer> Animation;
	Ref<rooftop::Button> Button;
	Ref<LocalizedLabel> Lable;
	Ref<SceneObject> AdIcon;

	bool IsVisible() const;
	void SetIsVisible(bool isVisible);
	void Show(bool isVisible, bool isAdsEnabled, const LocalizationId& label);

	void WhenEnabled() override;

	DESCRIBED(OpenBoxInputView)
};

} // namespace rooftop
