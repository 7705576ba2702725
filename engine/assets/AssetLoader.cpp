/*
 * Turns a folder of files into the assets of one library. Files with a kind become records at
 * once, while variants and files without a kind are put aside until what they depend on has been
 * read. Complete then builds the templates, sets the links between assets, reads the variants and
 * fills the templates, in that order. Errors gather in one reader, so that a single exception can
 * report them together. ReadAgain takes a single scene through the same steps.
 */
#include "engine/assets/AssetLoader.h"

#include "base/Errors.h"
#include "base/records/Copy.h"
#include "base/text/Format.h"
#include "engine/EngineSettings.h"
#include "engine/assets/ContentCheck.h"
#include "engine/assets/ContentRule.h"
#include "engine/assets/WrittenObject.h"
#include "engine/scene/SceneTemplate.h"

#include <algorithm>
#include <fstream>

namespace fs = std::filesystem;

namespace rooftop {

namespace {

std::vector<fs::path> FilesBelow(const fs::path& folder)
{
	std::vector<fs::path> files;
	for (const fs::directory_entry& entry : fs::recursive_directory_iterator(folder))
		if (entry.is_regular_file())
			files.push_back(entry.path());
	std::ranges::sort(files, {}, &fs::path::native); // the same order on every machine
	return files;
}

std::string ReadFile(const fs::path& path)
{
	std::ifstream file(path, std::ios::binary | std::ios::ate);
	// The file is opened at its end, so the position is its size. If it couldn't be opened, the
	// read below fails and throws.
	std::string text(file ? static_cast<std::size_t>(file.tellg()) : 0, '\0');
	if (!file.seekg(0).read(text.data(), text.size()))
		throw Exception("Can't read " + path.string() + ".");
	return text;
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
	// The position moves only if the token is there, so a failed attempt can be followed by
	// another from the same place.
	std::size_t start = SkipBlanks(text, at);
	if (text.substr(start, token.size()) != token)
		return false;
	at = start + token.size();
	return true;
}

// The text under this key if the key stands first in the file; otherwise nothing.
std::string_view FindFirst(std::string_view text, std::string_view key)
{
	std::size_t at = 0;
	if (!Skip(text, at, "{") || !Skip(text, at, key) || !Skip(text, at, ":") || !Skip(text, at, "\""))
		return {};
	const std::size_t end = text.find('"', at);
	return end == text.npos ? std::string_view() : text.substr(at, end - at);
}

// Takes the first key and its value out of the text, so that the next key is read as if it were the first.
void TakeFirst(std::string& text, std::string_view value)
{
	// The value must be a view into this very text, since its address tells where the pair ends.
	// Blanks replace all but the line breaks, so what follows keeps its line and column: {
	// "$type": "A", "Id": 1 } keeps its brace, and "Id" stays where it was.
	std::size_t start = 0;
	Skip(text, start, "{");
	std::size_t end = value.data() + value.size() + 1 - text.data();
	Skip(text, end, ",");
	std::replace_if(text.begin() + start, text.begin() + end, [](char letter) { return letter != '\n'; }, ' ');
}

// The kind that the file names first. It is taken out of the text, since the record is made before the rest is read.
const Description* TakeKind(std::string& text)
{
	const std::string_view name = FindFirst(text, "\"$type\"");
	const Description* kind = FindRecord(name);
	// The text is left as it was here, so ReadPart can still see that it names a "$type".
	if (!kind || !kind->Record->Create)
		return nullptr;
	TakeFirst(text, name);
	return kind;
}

std::string* FindText(const Asset& asset, std::string_view name)
{
	for (const Member& member : AllMembers(*asset.Kind))
		if (member.Name == name && member.Type == &ValueDescription<std::string>::Info)
			return static_cast<std::string*>(member.In(asset.Record.get()));
	return nullptr;
}

constexpr const char* OwnNames[] = {"Name", "Key"};

// A record that tells its own name or key needn't repeat that of its file.
void NameRecord(const Asset& asset)
{
	for (const char* member : OwnNames)
		if (std::string* name = FindText(asset, member); name && name->empty())
			*name = asset.Name;
}

} // namespace

void AssetLoader::Load(const std::string& folder)
{
	// Assets::Load has already added this library to the list, and it must not count as one before
	// itself.
	for (const auto& library : _all._libraries)
		if (library.get() != &_library)
			_library.Before.push_back(library.get());
	std::vector<fs::path> files = FilesBelow(folder);
	// Engine.json comes first, since all other files name its layers.
	std::ranges::stable_partition(files, [](const fs::path& path) { return path.filename() == "Engine.json"; });
	for (const fs::path& path : files)
		Read(path);
	// Parts wait until all files are read, since the file that owns them may come later in the
	// order.
	for (auto& [path, text] : _parts)
		ReadPart(path, std::move(text));
	Assets::Publish(_library);
	Complete();
	if (!_reader.IsWhole())
		_reader.ThrowErrors(); // what else is wrong may come of that
	CheckRules(_library, _reader);
	ContentCheck::RunAll(_all, _library, _reader);
	// The checks are over, and freeing the templates' records next would leave pointers to them in
	// here.
	_library.Records.clear();
	FreeRecordsOfTemplates();
}

void AssetLoader::Check(const Assets& all, const Description& kind, void* record, ContentReader& reader)
{
	AssetLibrary checked;
	// The pointer has no owner, so the record stays the caller's and isn't freed along with this
	// library.
	checked.Assets.push_back({"", "", &kind, {std::shared_ptr<void>(), record}, nullptr});
	for (const auto& library : all._libraries)
		checked.Before.push_back(library.get());
	CheckRules(checked, reader);
}

void AssetLoader::ReadAgain(Asset& scene)
{
	// The first load freed the record once the scene's objects were built.
	scene.Record = scene.Kind->Record->Make();
	std::string text = ReadFile(scene.File);
	// The kind is known already; this is called only to blank it out of the text.
	TakeKind(text);
	ReadRecord(std::move(text), scene, scene.File);
	_read.push_back(&scene);
	Complete();
	_reader.ThrowErrors();
	FreeRecordsOfTemplates();
}

void AssetLoader::Read(const fs::path& path)
{
	std::string name = path.stem().string();
	if (path.extension() == ".txt")
		_library.Texts[name] = ReadFile(path);
	else if (path.parent_path().filename() == "localisation")
	{
		auto texts = std::make_shared<Localization::Texts>();
		_reader.Read(path.string(), ReadFile(path), *texts);
		_library.Languages[name] = texts;
	}
	else if (path.extension() == ".json")
		ReadAsset(path, name);
}

void AssetLoader::ReadAsset(const fs::path& path, const std::string& name)
{
	std::string text = ReadFile(path);
	const Description* kind = TakeKind(text);
	if (!kind)
		return void(_parts.emplace_back(path, std::move(text)));

	// Looked up before the new asset is added, so it can only be an earlier one.
	const Asset* same = _library.Find(*kind, name);
	// The deque keeps its assets in place as it grows, so the pointers in ByName, _read, _variants
	// and _links stay valid.
	Asset& asset = _library.Assets.emplace_back(name, path.string(), kind, kind->Record->Make());
	const bool isTemplate = kind == &RecordOf<ObjectTemplate>::Info || kind == &RecordOf<SceneTemplate>::Info;
	const std::string like(isTemplate ? std::string_view() : FindFirst(text, "\"$like\""));
	if (!like.empty())
	{
		// Searched for again because TakeFirst needs a view into the text, and the name above is a
		// copy.
		TakeFirst(text, FindFirst(text, "\"$like\""));
		_variants.push_back({&asset, like, std::move(text)});
	}
	else
	{
		_read.push_back(&asset);
		ReadRecord(std::move(text), asset, path.string());
		NameRecord(asset);
	}
	// A duplicate is refused and stays out of ByName, so the name goes on meaning the first one.
	if (same)
		_reader.Refuse(*kind, asset.Record.get(), "There is another one of this name: " + same->File + ".");
	else
		_library.ByName[name].push_back(&asset);
	// Published at once, since the files that follow may name its layers.
	if (kind == &RecordOf<EngineSettings>::Info)
		Assets::Publish(_library);
}

// A variant may be like another variant, which is then read first.
void AssetLoader::ReadVariants()
{
	while (!_variants.empty())
	{
		// Ready is a variant whose original exists and isn't waiting itself.
		auto next = std::ranges::find_if(_variants, [this](const Variant& variant) {
			return _all.Find(*variant.Asset->Kind, variant.Like) && !FindOriginal(variant);
		});
		const bool isPossible = next != _variants.end();
		if (!isPossible) // some are like one that is like itself, or like nothing: only that one is wrong
			next = std::ranges::find_if(_variants, [this](const Variant& variant) {
				// Follows the originals to see whether they lead back here. The count ends the
				// walk if it gets into a circle that this variant isn't part of: where A is like
				// B, B like A and C like A, C is never chosen. Once A has been refused and read
				// without an original, B can be read from it, and then C.
				const Variant* original = FindOriginal(variant);
				for (std::size_t i = 0; original && original != &variant && i < _variants.size(); ++i)
					original = FindOriginal(*original);
				return original == &variant || !_all.Find(*variant.Asset->Kind, variant.Like);
			});
		// Moved out first, since erasing the entry would destroy it.
		auto [asset, like, text] = std::move(*next);
		_variants.erase(next);
		ReadVariant(*asset, std::move(text), isPossible ? _all.Find(*asset->Kind, like).get() : nullptr);
		if (!isPossible)
			_reader.Refuse(*asset->Kind, asset->Record.get(),
				_all.Find(*asset->Kind, like)
					? Format("It can't be like \"{0}\", which is like it or like itself.", like)
					: Format("There is no {0} named \"{1}\" that it can be like.", asset->Kind->Name, like));
	}
}

// Null if it has been read already.
const AssetLoader::Variant* AssetLoader::FindOriginal(const Variant& variant) const
{
	const auto original = _all.Find(*variant.Asset->Kind, variant.Like);
	const auto found = std::ranges::find_if(_variants, [&](const Variant& other) {
		// Find gives a record and not its asset, so the waiting variants are compared by what they
		// are seen as.
		return original && other.Asset->SeenAs(*variant.Asset->Kind) == original.get();
	});
	return found == _variants.end() ? nullptr : &*found;
}

void AssetLoader::ReadVariant(Asset& asset, std::string text, const void* original)
{
	if (original)
	{
		CopyInto(*asset.Kind, asset.Record.get(), original);
		_reader.TakeOver(asset.Record.get(), original);
	}
	// Otherwise the copy would keep the original's name. Now it gets what its own text says, or
	// else its file's name.
	for (const char* member : OwnNames)
		if (std::string* name = FindText(asset, member))
			name->clear();
	ReadRecord(std::move(text), asset, asset.File);
	// Complete has gone through the links before it reads variants, so these are set here. That
	// also makes the record complete for variants that copy it next. The last entry is the one
	// that ReadRecord has just added.
	for (const ContentLink& link : _links.back().second)
		SetLink(link, asset);
	NameRecord(asset);
}

void AssetLoader::ReadPart(const fs::path& path, std::string text)
{
	const fs::path folder = path.parent_path();
	// For config/skills.json this is config/config.json, whose record the part is read into.
	const std::string whole = (folder / folder.filename()).string() + ".json";
	auto owner = std::ranges::find(_read, whole, &Asset::File);
	if (owner != _read.end() && FindFirst(text, "\"$type\"").empty()) // or else it names a kind that nothing has
		ReadRecord(std::move(text), **owner, path.string());
	else
		_reader.Read(path.string(), std::move(text), _unknown);
}

void AssetLoader::ReadRecord(std::string text, Asset& asset, const std::string& file)
{
	_reader.Read(file, std::move(text), *asset.Kind, asset.Record.get());
	_links.emplace_back(&asset, _reader.TakeLinks());
}

// All objects of templates are made before anything refers to them, and get their values last.
void AssetLoader::Complete()
{
	// Templates come before links, because a link to a template finds it only by its built object.
	for (Asset* asset : _read)
		BuildTemplate(*asset);
	for (const auto& [asset, links] : _links)
		for (const ContentLink& link : links)
			SetLink(link, *asset);
	ReadVariants();
	if (const Asset* settings = _library.Find(RecordOf<EngineSettings>::Info, "Engine"))
		for (const std::string& scene : static_cast<const EngineSettings*>(settings->Record.get())->Scenes)
			if (!_library.Find(RecordOf<SceneTemplate>::Info, scene))
				_reader.Refuse(scene, "There is no scene of this name.");
	_templates.Fill();
}

void AssetLoader::FreeRecordsOfTemplates()
{
	// The built objects take the place of the records. Assets without objects keep theirs, as they
	// are nothing else.
	for (Asset* asset : _read)
		if (asset->Object)
			asset->Record.reset();
}

void AssetLoader::BuildTemplate(Asset& asset)
{
	// FindTemplate may have built it already, when another template used it.
	if (asset.Object)
		return;
	_underWay.push_back(&asset);
	if (asset.Kind == &RecordOf<ObjectTemplate>::Info)
		asset.Object = _templates.Build(*static_cast<ObjectTemplate*>(asset.Record.get()));
	else if (asset.Kind == &RecordOf<SceneTemplate>::Info)
		asset.Object = _templates.Build(*static_cast<SceneTemplate*>(asset.Record.get()), asset.Name);
	_underWay.pop_back();
}

SceneObject* AssetLoader::FindTemplate(const std::string& name)
{
	Asset* asset = _library.Find(RecordOf<ObjectTemplate>::Info, name);
	if (!asset)
		return std::static_pointer_cast<SceneObject>(_all.Find(RecordOf<SceneObject>::Info, name)).get();
	// A template that is still being built is asked for again, so it uses itself, directly or
	// through others. Returning null ends what would be an endless recursion.
	if (std::ranges::find(_underWay, asset) != _underWay.end())
		return nullptr;
	// Built on demand, so templates may use each other whatever the order of their files.
	BuildTemplate(*asset);
	return asset->Object.get();
}

void AssetLoader::SetLink(const ContentLink& link, const Asset& owner)
{
	// A name that isn't found becomes one refusal among others, and the remaining links are still
	// tried.
	try
	{
		if (link.Type->Shape == Shape::Asset)
			link.Type->Asset->Set(link.Member, _all.Get(*link.Type->Element, link.Name));
		else if (owner.Object)
			_templates.SetReference(link, *owner.Object);
		else
			_reader.Refuse(link, "Only templates and scenes can refer to objects.");
	}
	catch (const ConfigurationException& error)
	{
		const bool isInside = link.Type->Shape == Shape::Reference;
		_reader.Refuse(link, error.what() + (isInside ? HintAtOrigin(_library, owner, link.Name, _reader) : ""));
	}
}

} // namespace rooftop
