#pragma once

namespace rooftop {

class IUnit;

// Makes a unit flare up for a moment. There is only one such light, so the next unit takes it over.
class IHighlightUnitEffectService
{
public:
	virtual ~IHighlightUnitEffectService() = default;

	virtual void StartEffect(IUnit& unit) = 0;
};

} // namespace rooftop
