#pragma once

#include "base/records/List.h"
#include "engine/scene/Component.h"

namespace rooftop {

class ICameraManager;
class IInputManager;

// What testers switch in a scene at the press of an action's button, on and off in turn.

// The flat camera from the side.
class Camera2DPresenter : public Component
{
public:
	std::string ShowAction;

	void Construct(IInputManager& input, ICameraManager& cameras);

	DESCRIBED(Camera2DPresenter)

private:
	bool _isNext = true;
};

// A part of the scene, such as all decoration.
class GameObjectDisabler : public Component
{
public:
	std::string HandleAction;
	List<Ref<SceneObject>> Objects = Empty;
	bool State = false; // what the next press makes of them

	void Construct(IInputManager& input);

	DESCRIBED(GameObjectDisabler)
};

} // namespace rooftop
