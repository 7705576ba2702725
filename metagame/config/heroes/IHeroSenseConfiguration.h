/*
 * The read-only view of the hero sense settings, a vibration switch and a preset number.
 */
#pragma once

namespace rooftop {

class IHeroSenseConfiguration
{
public:
	virtual ~IHeroSenseConfiguration() = default;

	virtual bool IsVibrationEnabled() const = 0;
	virtual int HapticPresetType() const = 0;
};

} // namespace rooftop
