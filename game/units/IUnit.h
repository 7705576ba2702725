#pragma once

namespace rooftop {

class IUnitBody;

// Somebody who lives in the city: the hero, an enemy, a passer-by. Others hold a `Ref<IUnit>`.
class IUnit
{
public:
	virtual ~IUnit() = default;

	virtual IUnitBody& Body() const = 0;
};

} // namespace rooftop
