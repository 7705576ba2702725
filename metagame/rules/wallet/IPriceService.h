/*
 * Answers whether a price can be paid, without the caller naming an inventory.
 */
#pragma once

namespace rooftop {

struct IPrice;

class IPriceService
{
public:
	virtual ~IPriceService() = default;

	virtual bool CanPay(const IPrice& price) const = 0;
};

} // namespace rooftop
