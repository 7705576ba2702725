#include "studio/phone/VibrateButton.h"

#include "engine/canvas/Button.h"
#include "engine/scene/SceneObject.h"
#include "studio/phone/HapticPlayback.h"

namespace rooftop {

DESCRIBE_DERIVED(VibrateButton, Component)

// This isn't one of the button's listeners, since those come and go with its view model.
void VibrateButton::WhenCreated()
{
	if (auto* button = Object().Find<Button>())
		_click = button->BeforeClick.Subscribe([this] { Play(); });
}

void VibrateButton::Play() { HapticPlayback::Play(VibrateType::Pop); }

} // namespace rooftop
