#pragma once

#include "base/records/Describe.h"
#include "engine/flow/Flow.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace rooftop {

struct AssetLibrary;
class SceneObject;

// All that is authored in content/, loaded once and never changed. Every file is an asset with the file's
// name, and its kind stands first in it:
//
//     { "$type": "UnitPreset", "Skin": "Varu", ... }      // heroes/Varu.json
//
// One that is like another of its kind says only what differs. A list, and whatever says its "$type", differs as a whole:
//
//     { "$type": "UnitPreset", "$like": "Varu", "Id": "Twin", "Movement": { "RunSpeed": 7 } }
//
// A folder can be one asset too: config/config.json names the kind, and the other files in config/ fill it
// with it. A member that holds an asset names it, or holds it in place. A template is found as a SceneObject
// and as each of its components' types.
class Assets
{
public:
	static Assets& Current();

	// Reads all files below the folder, which may name what was loaded before. All errors of all files come
	// in one exception.
	void Load(const std::string& folder);

	// The same for the first folder, but the process reads it only once: tests make engines by the thousand.
	void LoadShared(const std::string& folder);

	// None where there is no asset of that name and type.
	template<class T>
	std::shared_ptr<const T> Find(std::string_view name) const
	{
		return std::static_pointer_cast<const T>(Find(RecordOf<T>::Info, name));
	}

	// Like `Find`, for an asset that must be there: an error says which one is missing.
	template<class T>
	std::shared_ptr<const T> Get(std::string_view name) const
	{
		return std::static_pointer_cast<const T>(Get(RecordOf<T>::Info, name));
	}

	// All assets of that type, in the order of their names.
	template<class T>
	std::vector<std::shared_ptr<const T>> All() const
	{
		std::vector<std::shared_ptr<const T>> all;
		for (std::shared_ptr<void>& asset : All(RecordOf<T>::Info))
			all.push_back(std::static_pointer_cast<const T>(std::move(asset)));
		return all;
	}

	// Whether there is an asset of that name, whatever it is.
	bool Has(std::string_view name) const;

	// The name of an authored record, for messages; empty where the record is only a part of another.
	std::string_view NameOf(const void* record) const;

	// The text of a file that ends in .txt; null if there is none.
	const std::string* FindText(std::string_view name) const;

	// What a scene holds when it is loaded.
	std::shared_ptr<const SceneObject> GetScene(std::string_view name);

	// Frees what is no longer needed: the objects that scenes were copied from. They are read again when their scene is
	// loaded the next time.
	Flow<> UnloadUnused();

	// An asset seen as the given type.
	std::shared_ptr<void> Find(const Description& type, std::string_view name) const;
	std::shared_ptr<void> Get(const Description& type, std::string_view name) const;
	std::vector<std::shared_ptr<void>> All(const Description& type) const;

private:
	friend class AssetLoader;

	// Hands the rest of the engine what the content says of layers and languages.
	static void Publish(const AssetLibrary& library);

	std::vector<std::shared_ptr<AssetLibrary>> _libraries; // later ones come first in searches
};

} // namespace rooftop
