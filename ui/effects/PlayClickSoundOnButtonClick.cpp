/*
 * Plays the injected click sounds on the button's `BeforeClick`; an object without a button
 * subscribes to nothing. The lambda copies `sounds`, as it outlives `Construct`.
 */
#include "ui/effects/PlayClickSoundOnButtonClick.h"

#include "base/container/Container.h"
#include "engine/canvas/Button.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(PlayClickSoundOnButtonClick, Component)

void PlayClickSoundOnButtonClick::Construct(All<IClickSound> sounds)
{
	if (const auto* button = Object().Find<Button>())
		_click = button->BeforeClick.Subscribe([sounds] {
			for (IClickSound& sound : sounds)
				sound.PlayClickSound();
		});
}

} // namespace rooftop
