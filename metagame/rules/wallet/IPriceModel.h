#pragma once

namespace rooftop {

class Inventory;
struct IPrice;

class IPriceModel
{
public:
	virtual ~IPriceModel() = default;

	virtual void PayPrice(const Inventory& inventory, const IPrice& price) = 0; // in full or not at all
	virtual bool CanPayPrice(const Inventory& inventory, const IPrice& price) const = 0;
};

} // namespace rooftop
