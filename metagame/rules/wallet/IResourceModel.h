#pragma once

namespace rooftop {

class Inventory;
struct IResource;

// How resources go into the wallet and out of it.
class IResourceModel
{
public:
	virtual ~IResourceModel() = default;

	virtual void AddResource(const Inventory& inventory, const IResource& resource) = 0;
	virtual void TakeResource(const Inventory& inventory, const IResource& resource) = 0;
	virtual bool CanTakeResource(const Inventory& inventory, const IResource& resource) const = 0;
	virtual int GetResourceAmount(const Inventory& inventory, const IResource& resourceIdentity) const = 0;
};

} // namespace rooftop
