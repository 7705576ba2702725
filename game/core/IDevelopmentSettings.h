#pragma once

namespace rooftop {

// What the settings popup lets testers tune.
class IDevelopmentSettings
{
public:
	virtual ~IDevelopmentSettings() = default;

	virtual float UnitsSpeed() const = 0;
	virtual void SetUnitsSpeed(float value) = 0;
	virtual float CameraSensitivity() const = 0;
	virtual void SetCameraSensitivity(float value) = 0;
};

} // namespace rooftop
