#pragma once

#include "base/maths/Vector3.h"
#include "engine/scene/Component.h"
#include "game/city/ICar.h"

namespace rooftop {

// A car that only stands there and counts its dents. Webs hold where its object says.
struct ParkedCar : Component, ICar
{
	const std::string& Id() const override { return _id; }
	SceneObject& Body() const override { return Object(); }
	IWebHandle* Handle() const override;
	CarType Type() const override { return CarType::Base; }
	const CarConfiguration& Configuration() const override;
	CarStatus& Status() override { return _status; }
	float Velocity() const override { return 0; }

	DESCRIBED(ParkedCar)

private:
	std::string _id = "Parked";
	CarStatus _status;
};

// With a body of a few metres, and five points of health.
ParkedCar& Park(const Vector3& place);

} // namespace rooftop
