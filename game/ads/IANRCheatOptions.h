#pragma once

namespace rooftop {

// Testers let the game stand still, to see what becomes of that.
class IANRCheatOptions
{
public:
	virtual ~IANRCheatOptions() = default;

	virtual bool GenerateANROnAppPause() const = 0;
	virtual void GenerateANR() = 0;
};

} // namespace rooftop
