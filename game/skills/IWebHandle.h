#pragma once

#include "base/maths/Vector3.h"
#include "base/records/Describe.h"

namespace rooftop {

class SceneObject;

enum class WebHandleType
{
	Environment = 0,
	Enemy = 1,
	Car = 2,
	MissionCar = 3, // webs reach these from farther away
};
ENUM(WebHandleType, Environment, Enemy, Car, MissionCar)

// A place where a web sticks and a hero can perch. It is a component of the object that it belongs to.
class IWebHandle
{
public:
	virtual ~IWebHandle() = default;

	virtual WebHandleType Type() const = 0;
	virtual void SetType(WebHandleType type) = 0;
	virtual SceneObject& Transform() const = 0; // the object that it belongs to, which may move
	virtual Vector3 Position() const = 0;
	virtual bool IsFixed() const = 0; // a single point; webs stick to others all over their collider
	virtual bool IsEnemy() const = 0;
};

} // namespace rooftop
