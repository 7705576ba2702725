#pragma once

namespace rooftop {

class IUnit;

// Makes a unit flare up for a moment. There is one such light: the next unit takes it over.
class IHighlightUnitEffectService
{
public:
	virtual ~IHighlightUnitEffectService() = default;

	virtual void StartEffect(IUnit& unit) = 0;
};

} // namespace rooftop
