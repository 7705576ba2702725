/*
 * Describes the resource content, checks that its resource is set and matches by kind of resource.
 */
#include "metagame/contents/ResourceContent.h"

#include "base/AssertUtils.h"

namespace rooftop {

DESCRIBE(ResourceContent, Resource)

ResourceContent::ResourceContent(Owned<IResource> resource) : Resource(std::move(resource))
{
	Check();
}

void ResourceContent::Check() const
{
	AssertUtils::NotNull(Resource, "resource");
}

bool ResourceContent::IsMatch(const IContent& other) const
{
	// The kind is tested first, since the static_cast is valid only then; both resources must be
	// set.
	return IContent::IsMatch(other) && Resource->IsMatch(*static_cast<const ResourceContent&>(other).Resource);
}

} // namespace rooftop
