/*
 * Wraps an owned resource as a content and leaves matching to that resource.
 */
#pragma once

#include "metagame/contents/IContent.h"
#include "metagame/resources/IResource.h"

namespace rooftop {

// An amount of a resource.
struct ResourceContent final : IContent
{
	// Runs no Check, while IsMatch needs Resource to be set.
	ResourceContent() = default;
	explicit ResourceContent(Owned<IResource> resource);
	void Check() const;

	bool IsMatch(const IContent& other) const override;

	Owned<IResource> Resource;

	DESCRIBED(ResourceContent)
};

} // namespace rooftop
