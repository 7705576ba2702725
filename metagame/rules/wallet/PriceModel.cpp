/*
 * Checks a price as a whole and then takes its resources one by one. Purchases through the store
 * pass the check but take nothing from the inventory.
 */
#include "metagame/rules/wallet/PriceModel.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "metagame/resources/InAppPurchasePrice.h"
#include "metagame/resources/ResourcePrice.h"
#include "metagame/resources/ResourceUtils.h"
#include "metagame/rules/wallet/IResourceModel.h"

#include <algorithm>

namespace rooftop {

void PriceModel::PayPrice(const Inventory& inventory, const IPrice& price)
{
	// Checked for the whole price before anything is taken, so that a shortage of the second
	// resource doesn't cost the player the first.
	if (!CanPayPrice(inventory, price))
		throw InvalidOperationException("Can't pay provided price now");
	if (auto* resourcePrice = dynamic_cast<const ResourcePrice*>(&price))
		for (const Owned<IResource>& resource : resourcePrice->Resources)
			_resources.TakeResource(inventory, *resource);
}

bool PriceModel::CanPayPrice(const Inventory& inventory, const IPrice& price) const
{
	if (dynamic_cast<const InAppPurchasePrice*>(&price))
		return true; // the store takes it
	auto* resourcePrice = dynamic_cast<const ResourcePrice*>(&price);
	if (!resourcePrice)
		throw NotImplementedException(Format("The price type {0} is not supported", KindName(price)));

	// A price may list one resource twice.
	List<Owned<IResource>> sums = ResourceUtils::AppendResources(resourcePrice->Resources, {});
	// With 100 held and 60 listed twice, each entry alone would pass, but the sum of 120 doesn't.
	// A price without resources can be paid.
	return std::ranges::all_of(sums, [&](const Owned<IResource>& sum) {
		return _resources.CanTakeResource(inventory, *sum);
	});
}

} // namespace rooftop
