/*
 * Answers for the stored wallet what IPriceModel answers for a given inventory. The storage and
 * the model must outlive it.
 */
#pragma once

#include "metagame/rules/wallet/IPriceService.h"

namespace rooftop {

class IGameStateStorage;
class IPriceModel;

class PriceService final : public IPriceService
{
public:
	PriceService(IGameStateStorage& storage, IPriceModel& prices) : _storage(storage), _prices(prices) {}

	bool CanPay(const IPrice& price) const override;

private:
	IGameStateStorage& _storage;
	IPriceModel& _prices;
};

} // namespace rooftop
