#pragma once

#include "base/records/ContentReader.h"
#include "engine/assets/Asset.h"
#include "engine/assets/Assets.h"
#include "engine/assets/TemplateBuilder.h"

#include <filesystem>
#include <string>
#include <utility>
#include <vector>

namespace rooftop {

// Reads a folder of content: first every file, then what they say of each other.
class AssetLoader
{
public:
	// What a file names is looked for in all assets; what it holds goes to the library.
	AssetLoader(const Assets& all, AssetLibrary& library) : _all(all), _library(library) {}

	void Load(const std::string& folder);

	// Checks the rules for a record that wasn't loaded from a folder, such as a configuration from afar. It may name all that was
	// loaded.
	static void Check(const Assets& all, const Description& kind, void* record, ContentReader& reader);

	// Reads a scene again whose objects were freed.
	void ReadAgain(Asset& scene);

private:
	void Read(const std::filesystem::path& path);
	void ReadAsset(const std::filesystem::path& path, const std::string& name);
	void ReadVariants();
	void ReadVariant(Asset& asset, std::string text, const void* original);
	void ReadPart(const std::filesystem::path& path, std::string text);
	void ReadRecord(std::string text, Asset& asset, const std::string& file);
	void Complete();
	void FreeRecordsOfTemplates();
	void BuildTemplate(Asset& asset);
	SceneObject* FindTemplate(const std::string& name);
	void SetLink(const ContentLink& link, const Asset& owner);

	const Assets& _all;
	AssetLibrary& _library;
	ContentReader _reader;
	TemplateBuilder _templates{_reader, [this](const std::string& name) { return FindTemplate(name); }};
	std::vector<Asset*> _read;
	std::vector<const Asset*> _underWay; // templates that are being built, each used by the one before
	std::vector<std::pair<std::filesystem::path, std::string>> _parts; // files that name no kind

	// Assets that are like another one, which must be complete before they are read.
	struct Variant
	{
		rooftop::Asset* Asset;
		std::string Like;
		std::string Text;
	};
	const Variant* FindOriginal(const Variant& variant) const;
	std::vector<Variant> _variants;

	std::vector<std::pair<Asset*, std::vector<ContentLink>>> _links; // by the asset whose file holds them
	Owned<Asset> _unknown; // never set: stands for files that can't be read
};

} // namespace rooftop
