#pragma once

#include "engine/tween/Tween.h"
#include "studio/pools/PoolableElement.h"

#include <functional>

namespace rooftop {

struct Vector3;

// How something flies when it is thrown.
struct IThrowableBehaviour : Polymorphic
{
	// Returns what moves the thing from now on, unless its Rigidbody does.
	virtual Tween Throw(SceneObject& target) const = 0;

	DESCRIBED(IThrowableBehaviour)
};

// Something that a throw moves as a whole and that does something of its own once it lies there.
class ITweenable
{
public:
	virtual ~ITweenable() = default;

	virtual SceneObject& Root() = 0;
	virtual std::function<void()> GetCallback() = 0;
};

// A pooled thing that is thrown: loot, a box, a suitcase.
class Throwable : public PoolableElement
{
public:
	Owned<IThrowableBehaviour> ThrowableBehaviour; // may be missing

	void Throw(const Vector3& position);

	virtual void OnThrow(const Vector3&) {}

	void StopFlight() const { _flight.Kill(); }

	// Gives the thing back to its pool.
	virtual void Release();

	DESCRIBED(Throwable)

private:
	Tween _flight;
};

} // namespace rooftop
