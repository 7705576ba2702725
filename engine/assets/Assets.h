#pragma once

#include "base/Describe.h"
#include "engine/scene/SceneObject.h"

#include <deque>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace rooftop {

// One thing authored in content/: a record, or a template of scene objects.
struct Asset
{
	std::string Name;
	std::string Folder;
	const Description* Kind;
	std::shared_ptr<void> Record;
	std::unique_ptr<SceneObject> Object; // of templates and scenes, which keep no record

	// Null where it is none of that type.
	void* SeenAs(const Description& type) const;
};

// All that is authored in content/, loaded once and never changed. Every file is an asset; its name is the file's up to
// the first dot, its kind stands first in the file:
//
//     { "$type": "UnitPreset", "Skin": "Varu", ... }      // heroes/Varu.json
//
// Several files of one folder may fill one asset: GameConfig.Heroes.json, GameConfig.Shop.json. A member that holds an
// asset names it, or holds it in place. A template is found as a SceneObject and as each of its components' types.
class Assets
{
public:
	static Assets& Current();

	// Reads all files below the folder. All errors of all files come in one exception.
	void Load(const std::string& folder);

	// None where there is no asset of that name and type.
	template<class T>
	std::shared_ptr<const T> Find(std::string_view name) const
	{
		return std::static_pointer_cast<const T>(Find(RecordOf<T>::Info, name));
	}

	// The same for an asset that must be there.
	template<class T>
	std::shared_ptr<const T> Get(std::string_view name) const
	{
		return std::static_pointer_cast<const T>(Get(RecordOf<T>::Info, name));
	}

	// What a scene holds when it is loaded.
	const SceneObject& GetScene(std::string_view name) const;

	// The text of a file that ends in .txt; null if there is none.
	const std::string* FindText(std::string_view name) const;

	// An asset seen as the given type.
	std::shared_ptr<void> Find(const Description& type, std::string_view name) const;
	std::shared_ptr<void> Get(const Description& type, std::string_view name) const;

private:
	friend class AssetLoader;

	std::deque<Asset> _assets;
	std::map<std::string, std::vector<Asset*>, std::less<>> _byName; // those of one name differ in kind
	std::map<std::string, std::string, std::less<>> _texts;
};

} // namespace rooftop
