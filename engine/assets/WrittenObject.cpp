/*
 * Follows a path such as "Panel/Button" through written templates instead of built objects. At
 * each step it keeps a list of the templates that describe the object, because a child may be
 * written in any of them; the next name is sought among the children of them all. A child without
 * a Name goes by its Like. HintAtOrigin turns the result into places for a message.
 */
#include "engine/assets/WrittenObject.h"

#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "engine/assets/Asset.h"
#include "engine/scene/SceneTemplate.h"

#include <algorithm>

namespace rooftop {

namespace {

using Written = std::vector<const ObjectTemplate*>;

const ObjectTemplate* FindTemplate(const AssetLibrary& loaded, std::string_view name)
{
	const Asset* asset = loaded.Find(RecordOf<ObjectTemplate>::Info, name);
	return asset ? static_cast<const ObjectTemplate*>(asset->Record.get()) : nullptr;
}

// Adds the object and the templates that it is like. Wrong content may lead in a circle.
void Add(const AssetLibrary& loaded, const ObjectTemplate* object, Written& all)
{
	// An object that is already in the list ends the chain, so A like B like A stops after both.
	for (; object && std::ranges::find(all, object) == all.end(); object = FindTemplate(loaded, object->Like))
		all.push_back(object);
}

Written FindChild(const AssetLibrary& loaded, const Written& parent, std::string_view name)
{
	Written found;
	for (const ObjectTemplate* written : parent)
		for (const ObjectTemplate& child : written->Children)
			if (name == (child.Name.empty() ? child.Like : child.Name))
				Add(loaded, &child, found);
	return found;
}

} // namespace

Written FindWritten(const AssetLibrary& loaded, const Asset& asset, std::string_view path)
{
	Written found;
	if (asset.Kind == &RecordOf<SceneTemplate>::Info)
	{
		const std::string_view top = path.substr(0, path.find('/'));
		for (const ObjectTemplate& object : static_cast<const SceneTemplate*>(asset.Record.get())->Objects)
			if (top == (object.Name.empty() ? object.Like : object.Name))
				Add(loaded, &object, found);
		// Takes off the name and its slash: "Panel/Button" leaves "Button". A last name has no
		// slash, so min keeps the count within the path.
		path.remove_prefix(std::min(top.size() + 1, path.size()));
	}
	else
		Add(loaded, FindTemplate(loaded, asset.Name), found);
	while (!path.empty() && path != ".")
	{
		const std::string_view name = path.substr(0, path.find('/'));
		found = FindChild(loaded, found, name);
		path.remove_prefix(std::min(name.size() + 1, path.size()));
	}
	return found;
}

std::string HintAtOrigin(const AssetLibrary& loaded, const Asset& asset, std::string path, const ContentReader& reader)
{
	Written written = FindWritten(loaded, asset, path);
	while (written.empty() && !path.empty())
	{
		// Drops the last name: "A/B/C" becomes "A/B", then "A", then empty.
		path.resize(path.find('/') == path.npos ? 0 : path.rfind('/'));
		written = FindWritten(loaded, asset, path);
	}
	std::string places;
	// The colon keeps a file whose name merely begins like the asset's from being left out.
	for (const ObjectTemplate* object : written)
		if (const std::string place = reader.PlaceOf(*object); !place.empty() && !place.starts_with(asset.File + ":"))
			places.append(places.empty() ? "" : ", ").append(place);
	return places.empty() ? "" : Format(" See {0}.", places);
}

} // namespace rooftop
