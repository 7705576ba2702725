#pragma once

#include "base/Ref.h"
#include "base/events/Property.h"
#include "game/city/CarType.h"

#include <string>

namespace rooftop {

class ICar;
class IWebHandle;
class SceneObject;
struct CarConfiguration;

// What others may ask of a car and do to it. The car's own driving adds to this.
struct CarStatus
{
	Property<int> Health;           // below 1 the car stands still
	int MaxHealth = 0;
	Ref<ICar> PursuedCar;           // the car that it follows
	bool IsCutscenePlaying = false; // something else moves it
	float StopForce = 0;            // 0 to 1, how far the player has stopped it
	bool IsWrecked = false;         // whatever health it has left

	bool IsCrashed() const { return IsWrecked || Health.Value() < 1; }
};

class ICar
{
public:
	virtual ~ICar() = default;

	virtual const std::string& Id() const = 0;
	virtual SceneObject& Body() const = 0;
	virtual IWebHandle* Handle() const = 0; // where webs hold; may be missing
	virtual CarType Type() const = 0;
	virtual float Velocity() const = 0; // metres a second; the more the player stops it, the less
	virtual const CarConfiguration& Configuration() const = 0;
	virtual CarStatus& Status() = 0;
};

// Called when a bullet or a thrown thing hits the car. It loses a point of its health, also as a wreck.
void HitCar(ICar& car);

} // namespace rooftop
