#pragma once

#include "base/ContentReader.h"
#include "engine/assets/Assets.h"
#include "engine/assets/TemplateBuilder.h"
#include "engine/localisation/Localization.h"

#include <filesystem>
#include <map>
#include <string>
#include <utility>
#include <vector>

namespace rooftop {

// Reads a folder of content: first every file, then what they say of each other.
class AssetLoader
{
public:
	explicit AssetLoader(Assets& assets) : _assets(assets) {}

	void Load(const std::string& folder);

private:
	void Read(const std::filesystem::path& path);
	void ReadAsset(const std::string& file, const std::string& folder, const std::string& name);
	Asset& Add(Asset asset);
	void BuildTemplate(Asset& asset);
	void SetLink(const ContentLink& link, SceneObject* top);

	Assets& _assets;
	ContentReader _reader;
	TemplateBuilder _templates{_reader};
	std::vector<Asset*> _new;
	std::vector<std::pair<Asset*, std::vector<ContentLink>>> _links; // by the asset whose file holds them
	std::map<std::string, Localization::Texts> _languages;
	Owned<Asset> _unknown; // never set: stands for files that can't be read
};

} // namespace rooftop
