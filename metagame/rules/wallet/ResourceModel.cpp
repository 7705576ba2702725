/*
 * Changes the amounts held in an inventory and reports cash that comes or goes to the player's
 * statistics. Adding, taking and reading an amount throw for a kind that the inventory doesn't
 * hold.
 */
#include "metagame/rules/wallet/ResourceModel.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/player/IInternalStatsProvider.h"
#include "metagame/rules/wallet/Inventory.h"

namespace rooftop {

namespace {

// Turns the null of FindResource into an exception, for callers that can't go on without the
// resource.
Resource& Need(const Inventory& inventory, const IResource& resource)
{
	if (Resource* held = inventory.FindResource(resource))
		return *held;
	throw NotImplementedException(Format("The resource type {0} is not supported", KindName(resource)));
}

} // namespace

void ResourceModel::AddResource(const Inventory& inventory, const IResource& resource)
{
	// This comes before the statistics, so an unsupported kind throws without being counted as
	// income.
	Need(inventory, resource).Add(resource);
	if (dynamic_cast<const Cash*>(&resource))
		_stats.IncrementCumulativeIncome(resource.Amount.Value());
}

void ResourceModel::TakeResource(const Inventory& inventory, const IResource& resource)
{
	// An unsupported kind fails here already, as CanTakeResource answers false for it.
	if (!CanTakeResource(inventory, resource))
		throw InvalidOperationException("The resource can't be taken now");
	Need(inventory, resource).Subtract(resource);
	if (dynamic_cast<const Cash*>(&resource))
		_stats.IncrementCumulativeExpense(resource.Amount.Value());
}

bool ResourceModel::CanTakeResource(const Inventory& inventory, const IResource& resource) const
{
	const Resource* held = inventory.FindResource(resource);
	// Taking all that is held is allowed: 50 of 50 passes and leaves 0.
	return held && held->Amount.Value() >= resource.Amount.Value();
}

int ResourceModel::GetResourceAmount(const Inventory& inventory, const IResource& resourceIdentity) const
{
	return Need(inventory, resourceIdentity).Amount.Value();
}

} // namespace rooftop
