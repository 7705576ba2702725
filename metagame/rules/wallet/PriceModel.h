/*
 * Pays prices from the inventory it is given, through the resource model. PayPrice repeats the
 * check of CanPayPrice and throws if it fails.
 */
#pragma once

#include "metagame/rules/wallet/IPriceModel.h"

namespace rooftop {

class IResourceModel;

class PriceModel final : public IPriceModel
{
public:
	explicit PriceModel(IResourceModel& resources) : _resources(resources) {}

	void PayPrice(const Inventory& inventory, const IPrice& price) override;
	bool CanPayPrice(const Inventory& inventory, const IPrice& price) const override;

private:
	IResourceModel& _resources;
};

} // namespace rooftop
