/*
 * Adds, takes and reads resources of whatever inventory is passed in, and keeps none itself. Its
 * only member is the statistics, which count cash income and expense and must outlive the model.
 */
#pragma once

#include "metagame/rules/wallet/IResourceModel.h"

namespace rooftop {

class IInternalStatsProvider;

class ResourceModel final : public IResourceModel
{
public:
	explicit ResourceModel(IInternalStatsProvider& stats) : _stats(stats) {}

	void AddResource(const Inventory& inventory, const IResource& resource) override;
	void TakeResource(const Inventory& inventory, const IResource& resource) override;
	bool CanTakeResource(const Inventory& inventory, const IResource& resource) const override;
	int GetResourceAmount(const Inventory& inventory, const IResource& resourceIdentity) const override;

private:
	IInternalStatsProvider& _stats;
};

} // namespace rooftop
