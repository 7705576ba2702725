/*
 * Tells as which types an asset can be used, through its record or its built object, and finds
 * assets by name and exact kind.
 */
#include "engine/assets/Asset.h"

#include "engine/scene/SceneTemplate.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_INTERFACE(Asset)

void* Asset::SeenAs(const Description& type) const
{
	// Scenes are never found by type; they are reached by their exact kind, through
	// AssetLibrary::Find.
	if (Kind == &RecordOf<SceneTemplate>::Info)
		return nullptr;
	if (!Object)
		return CastTo(type, {Kind, Record.get()});
	if (&type == &RecordOf<SceneObject>::Info)
		return Object.get();
	const Component* component = Object->Find(type);
	return component ? component->SeenAs(type) : nullptr;
}

Asset* AssetLibrary::Find(const Description& kind, std::string_view name) const
{
	auto named = ByName.find(name);
	if (named == ByName.end())
		return nullptr;
	auto found = std::ranges::find(named->second, &kind, &Asset::Kind);
	return found == named->second.end() ? nullptr : *found;
}

} // namespace rooftop
