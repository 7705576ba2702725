/*
 * Ties the button of a configured action to a switch in the scene. Each press applies the
 * remembered state and then turns it over for the next one.
 */
#include "app/testing/overlays/SceneSwitches.h"

#include "app/testing/WhenPressed.h"
#include "base/container/Container.h"
#include "engine/assets/ContentRule.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"

namespace rooftop {

DESCRIBE_DERIVED(Camera2DPresenter, Component, ShowAction)
RULE(Camera2DPresenter, ShowAction, Defines("button"))
DESCRIBE_DERIVED(GameObjectDisabler, Component, HandleAction, Objects, State)
RULE(GameObjectDisabler, HandleAction, Defines("button"))

void Camera2DPresenter::Construct(IInputManager& input, ICameraManager& cameras)
{
	WhenPressed(*this, input, ShowAction, [this, &cameras] {
		// The first press switches the camera on, as _isNext starts as true.
		cameras.EnableCamera2D(_isNext);
		_isNext = !_isNext;
	});
}

void GameObjectDisabler::Construct(IInputManager& input)
{
	WhenPressed(*this, input, HandleAction, [this] {
		// Passes over empty references. Unless the content sets State, the first press switches
		// the objects off.
		for (const Ref<SceneObject>& object : Objects)
			if (object)
				object->SetActive(State);
		State = !State;
	});
}

} // namespace rooftop
