#include "engine/assets/AssetLoader.h"

#include "base/Errors.h"
#include "engine/EngineSettings.h"
#include "engine/localisation/Localization.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneTemplate.h"

#include <algorithm>
#include <fstream>
#include <sstream>

namespace fs = std::filesystem;

namespace rooftop {

namespace {

std::vector<fs::path> FilesBelow(const fs::path& folder)
{
	std::vector<fs::path> files;
	for (const fs::directory_entry& entry : fs::recursive_directory_iterator(folder))
		if (entry.is_regular_file())
			files.push_back(entry.path());
	std::ranges::sort(files); // the same order on every machine
	return files;
}

std::string ReadFile(const fs::path& path)
{
	std::ifstream file(path, std::ios::binary);
	std::ostringstream text;
	text << file.rdbuf();
	if (!file)
		throw Exception("Can't read " + path.string() + ".");
	return std::move(text).str();
}

std::size_t SkipBlanks(std::string_view text, std::size_t at)
{
	for (;;)
	{
		at = std::min(text.find_first_not_of(" \t\r\n", at), text.size());
		if (text.substr(at, 2) == "//")
			at = std::min(text.find('\n', at), text.size());
		else if (text.substr(at, 2) == "/*")
			at = std::min(text.find("*/", at), text.size() - 2) + 2;
		else
			return at;
	}
}

bool Skip(std::string_view text, std::size_t& at, std::string_view token)
{
	std::size_t start = SkipBlanks(text, at);
	if (text.substr(start, token.size()) != token)
		return false;
	at = start + token.size();
	return true;
}

// The kind that the file names first, taken out of the text, since its record is made already when it is read.
const Description* TakeKind(std::string& text)
{
	std::size_t at = 0;
	if (!Skip(text, at, "{"))
		return nullptr;
	std::size_t start = at;
	if (!Skip(text, at, "\"$type\"") || !Skip(text, at, ":") || !Skip(text, at, "\""))
		return nullptr;
	std::size_t end = std::min(text.find('"', at), text.size());
	const Description* kind = FindRecord(std::string_view(text).substr(at, end - at));
	if (!kind || !kind->Record->Make)
		return nullptr;
	at = end + 1;
	Skip(text, at, ",");
	std::replace_if(text.begin() + start, text.begin() + at, [](char letter) { return letter != '\n'; }, ' ');
	return kind;
}

} // namespace

void AssetLoader::Load(const std::string& folder)
{
	for (const fs::path& path : FilesBelow(folder))
		Read(path);
	if (auto settings = _assets.Find<EngineSettings>("Engine"))
		Layers::Current().SetNames(settings->Layers);

	for (Asset* asset : _new)
		BuildTemplate(*asset);
	for (const auto& [asset, links] : _links)
		for (const ContentLink& link : links)
			SetLink(link, asset->Object.get());
	_reader.ThrowErrors();

	_templates.Fill();
	for (Asset* asset : _new)
		if (asset->Object)
			asset->Record.reset();
	for (auto& [language, texts] : _languages)
		Localization::Current().SetTexts(language, std::move(texts));
}

void AssetLoader::Read(const fs::path& path)
{
	std::string folder = path.parent_path().filename().string();
	std::string name = path.filename().string();
	name = name.substr(0, name.find('.'));
	if (path.extension() == ".txt")
		_assets._texts[name] = ReadFile(path);
	else if (folder == "localisation")
		_reader.Read(path.string(), ReadFile(path), _languages[name]);
	else if (path.extension() == ".json")
		ReadAsset(path.string(), folder, name);
}

void AssetLoader::ReadAsset(const std::string& file, const std::string& folder, const std::string& name)
{
	std::string text = ReadFile(file);
	const Description* kind = TakeKind(text);
	if (!kind)
		return _reader.Read(file, std::move(text), _unknown);

	std::vector<Asset*>& named = _assets._byName[name];
	auto same = std::ranges::find(named, kind, &Asset::Kind);
	bool isNew = same == named.end() || (*same)->Folder != folder;
	Asset& asset = isNew ? Add({name, folder, kind, kind->Record->Make()}) : **same;
	_reader.Read(file, std::move(text), *kind, asset.Record.get());
	_links.emplace_back(&asset, _reader.TakeLinks());
	if (isNew && same != named.end())
		_reader.AddError(*kind, asset.Record.get(), "There is another one of this name in " + (*same)->Folder + "/.");
	else if (isNew)
		named.push_back(&asset);
}

Asset& AssetLoader::Add(Asset asset)
{
	_new.push_back(&_assets._assets.emplace_back(std::move(asset)));
	return *_new.back();
}

void AssetLoader::BuildTemplate(Asset& asset)
{
	if (asset.Kind == &RecordOf<ObjectTemplate>::Info)
		asset.Object = _templates.Build(*static_cast<ObjectTemplate*>(asset.Record.get()), asset.Name);
	else if (asset.Kind == &RecordOf<SceneTemplate>::Info)
		asset.Object = _templates.Build(*static_cast<SceneTemplate*>(asset.Record.get()), asset.Name);
}

void AssetLoader::SetLink(const ContentLink& link, SceneObject* top)
{
	if (link.Type->Shape == Shape::Asset)
	{
		std::shared_ptr<void> asset = _assets.Find(*link.Type->Element, link.Name);
		if (asset)
			link.Type->Asset->Set(link.Member, std::move(asset));
		else
			_reader.AddError(link, "There is no " + std::string(link.Type->Element->Name) + " named \"" + link.Name + "\".");
	}
	else if (top)
		_templates.SetReference(link, *top);
	else
		_reader.AddError(link, "Only templates and scenes can refer to objects.");
}

} // namespace rooftop
