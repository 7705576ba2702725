#pragma once

#include "game/core/IDevelopmentSettings.h"

namespace rooftop {

// The values are fixed now. What a tester sets is kept, but nothing reads it back.
class DevelopmentSettings final : public IDevelopmentSettings
{
public:
	float UnitsSpeed() const override { return 0.25f; }
	void SetUnitsSpeed(float value) override;
	float CameraSensitivity() const override { return 0.2f; }
	void SetCameraSensitivity(float value) override;
};

} // namespace rooftop
