#pragma once

#include "base/records/Polymorphic.h"

namespace rooftop {

// A state of a StateMachine. Its class is described, since the machine tells its name.
class IBaseState : public Polymorphic
{
public:
	virtual void Enter() = 0;
	virtual void Exit() = 0;
	virtual void OnUpdate() = 0;
	virtual void OnLightUpdate() = 0;
	virtual void OnFixedUpdate() = 0;
};

} // namespace rooftop
