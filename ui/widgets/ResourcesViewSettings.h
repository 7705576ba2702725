#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct IContent;
struct IResource;

// What windows call a resource.
struct ResourceLocalization
{
	LocalizationId ResourceLabel;
	LocalizationId ResourceDescription;

	friend bool operator==(const ResourceLocalization&, const ResourceLocalization&) = default;
};

struct ResourceViewSettings
{
	Owned<IContent> Content; // any amount of it
	SpriteAssetId Icon;
	LocalizationId ResourceLocalizationId;
	LocalizationId ResourceDescriptionLocalizationId;

	DESCRIBED(ResourceViewSettings)
};

// How windows show what the player is given and pays. The first entry that fits holds:
//
//     const SpriteAssetId icon = settings.GetIcon(Cash());
struct ResourcesViewSettings
{
	SpriteAssetId DefaultIcon;
	List<ResourceViewSettings> ResourceViewConfigs = Empty;

	SpriteAssetId GetIcon(const IContent& content) const;
	SpriteAssetId GetIcon(const IResource& resource) const; // by its class alone
	std::optional<ResourceLocalization> GetLocalization(const IResource& resource) const;

	DESCRIBED(ResourcesViewSettings)

private:
	const ResourceViewSettings* Find(const IResource& resource) const;
};

} // namespace rooftop
