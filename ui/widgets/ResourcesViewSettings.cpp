/*
 * Looks up how a resource or content is shown, by searching the configured entries in order.
 * Content is compared by the entry's own IsMatch, a resource by its class through Find. Without a
 * fit, icons fall back to the default, while a localization comes back empty.
 */
#include "ui/widgets/ResourcesViewSettings.h"

#include "metagame/contents/ResourceContent.h"

namespace rooftop {

DESCRIBE(ResourceViewSettings, Content, Icon, ResourceLocalizationId, ResourceDescriptionLocalizationId)
DESCRIBE(ResourcesViewSettings, DefaultIcon, ResourceViewConfigs)

SpriteAssetId ResourcesViewSettings::GetIcon(const IContent& content) const
{
	for (const ResourceViewSettings& view : ResourceViewConfigs)
		if (view.Content->IsMatch(content))
			return view.Icon;
	return DefaultIcon;
}

SpriteAssetId ResourcesViewSettings::GetIcon(const IResource& resource) const
{
	const ResourceViewSettings* view = Find(resource);
	return view ? view->Icon : DefaultIcon;
}

std::optional<ResourceLocalization> ResourcesViewSettings::GetLocalization(const IResource& resource) const
{
	const ResourceViewSettings* view = Find(resource);
	if (!view)
		return {};
	return ResourceLocalization{view->ResourceLocalizationId, view->ResourceDescriptionLocalizationId};
}

// The result points into ResourceViewConfigs, so it holds only while that list is unchanged.
const ResourceViewSettings* ResourcesViewSettings::Find(const IResource& resource) const
{
	for (const ResourceViewSettings& view : ResourceViewConfigs)
	{
		const auto* content = dynamic_cast<const ResourceContent*>(view.Content.Get());
		const IResource* shown = content ? content->Resource.Get() : nullptr;
		// The exact class counts: a class derived from the entry's resource doesn't fit.
		if (shown && typeid(*shown) == typeid(resource))
			return &view;
	}
	return nullptr;
}

} // namespace rooftop
