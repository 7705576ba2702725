#pragma once

#include "base/records/Describe.h"
#include "engine/localisation/Localization.h"
#include "engine/scene/SceneObject.h"

#include <deque>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>
#include <unordered_set>
#include <vector>

namespace rooftop {

// One thing authored in content/: a record, or scene objects to be copied.
struct Asset
{
	std::string Name;
	std::string File;
	const Description* Kind;
	std::shared_ptr<void> Record;
	std::shared_ptr<SceneObject> Object; // of templates and scenes, which keep no record

	// Null where it is none of that type.
	void* SeenAs(const Description& type) const;
};

// What one folder holds.
struct AssetLibrary
{
	std::deque<Asset> Assets;
	std::map<std::string, std::vector<Asset*>, std::less<>> ByName; // those of one name differ in kind
	std::map<std::string, std::string, std::less<>> Texts;
	std::map<std::string, std::shared_ptr<const Localization::Texts>> Languages;
	std::map<std::string_view, std::unordered_set<std::string>> Names; // by the thing that they stand for, see `ContentRule`
	std::vector<const AssetLibrary*> Before;                           // libraries whose assets it may name, too

	// All records by their exact kind, wherever they stand. Only checks of the content find them here.
	std::unordered_map<const Description*, std::vector<const void*>> Records;

	Asset* Find(const Description& kind, std::string_view name) const;

	// Those that `Records` has of exactly that kind.
	template<class T>
	std::vector<const T*> AllParts() const
	{
		std::vector<const T*> all;
		if (const auto found = Records.find(&RecordOf<T>::Info); found != Records.end())
			for (const void* record : found->second)
				all.push_back(static_cast<const T*>(record));
		return all;
	}

	// The records of exactly that kind that have a file of their own.
	template<class T>
	std::vector<const T*> All() const
	{
		std::vector<const T*> all;
		for (const Asset& asset : Assets)
			if (asset.Kind == &RecordOf<T>::Info && asset.Record)
				all.push_back(static_cast<const T*>(asset.Record.get()));
		return all;
	}
};

} // namespace rooftop
