/*
 * Keeps the loaded libraries and answers searches by name and type, the last library first, so
 * that later content hides earlier content of the same name. Loading is left to AssetLoader, which
 * searches through this class while its own library is already in the list. Most results are
 * borrowed pointers that don't keep an asset alive, but scenes are shared, because their objects
 * can be freed and read again.
 */
#include "engine/assets/Assets.h"

#include "base/Context.h"
#include "base/Errors.h"
#include "base/text/Format.h"
#include "base/text/NearestName.h"
#include "engine/EngineSettings.h"
#include "engine/assets/AssetLoader.h"
#include "engine/flow/Waits.h"
#include "engine/navigation/NavigationAreas.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneTemplate.h"

#include <ranges>

namespace rooftop {

namespace {

// Assets live for the whole run, so references needn't keep them alive. That way assets that name each other in a circle
// are freed in the end.
std::shared_ptr<void> Borrow(void* asset) { return {std::shared_ptr<void>(), asset}; }

} // namespace

Assets& Assets::Current() { return Context::Current().Get<Assets>(); }

void Assets::Load(const std::string& folder)
{
	// Added before it is read, so that its files can name each other. If loading fails, it is
	// taken out again and the earlier libraries remain as they were.
	_libraries.push_back(std::make_shared<AssetLibrary>());
	try
	{
		AssetLoader(*this, *_libraries.back()).Load(folder);
	}
	catch (...)
	{
		_libraries.pop_back();
		throw;
	}
}

void Assets::LoadShared(const std::string& folder)
{
	if (!_libraries.empty())
		throw InvalidOperationException("Shared content comes first: it can't name what others load.");
	// Never freed, since things in it may end in ways that need a context.
	static auto& shared = *new std::map<std::string, std::shared_ptr<AssetLibrary>>;
	// If Load throws, this entry stays null and the next call reads the folder again.
	std::shared_ptr<AssetLibrary>& library = shared[folder];
	if (library)
	{
		_libraries.push_back(library);
		// Nothing is read this time, so the loader doesn't publish the names and texts; it has to
		// happen here.
		Publish(*library);
		return;
	}
	Load(folder);
	library = _libraries.back();
}

void Assets::Publish(const AssetLibrary& library)
{
	if (const Asset* settings = library.Find(RecordOf<EngineSettings>::Info, "Engine"))
	{
		const auto& engine = *static_cast<const EngineSettings*>(settings->Record.get());
		Layers::Current().SetNames(engine.Layers);
		NavigationAreas::Current().SetNames(engine.Areas);
	}
	for (const auto& [language, texts] : library.Languages)
		Localization::Current().SetTexts(language, texts);
}

std::shared_ptr<void> Assets::Find(const Description& type, std::string_view name) const
{
	for (const auto& library : std::views::reverse(_libraries))
	{
		auto named = library->ByName.find(name);
		if (named == library->ByName.end())
			continue;
		// Assets of different kinds may share a name. If none here can be seen as the type, the
		// search goes on in the library before.
		for (const Asset* asset : named->second)
			if (void* found = asset->SeenAs(type))
				return Borrow(found);
	}
	return nullptr;
}

std::string_view Assets::NameOf(const void* record) const
{
	for (const auto& library : _libraries)
		for (const Asset& asset : library->Assets)
			if (asset.Record.get() == record)
				return asset.Name;
	return {};
}

std::shared_ptr<void> Assets::Get(const Description& type, std::string_view name) const
{
	if (std::shared_ptr<void> found = Find(type, name))
		return found;
	// If assets of that name exist but lack the type, the message lists their files. Only if there
	// are none does it suggest a similar name among those that have the type.
	NearestName meant(name);
	std::string others;
	for (const auto& library : _libraries)
		for (const Asset& asset : library->Assets)
			if (asset.SeenAs(type))
				meant.Consider(asset.Name);
			else if (asset.Name == name)
				others += Format(" {0} has none.", asset.File);
	throw ConfigurationException(
		Format("There is no {0} named \"{1}\".{2}{3}", type.Name, name, others, others.empty() ? meant.Question() : ""));
}

std::vector<std::shared_ptr<void>> Assets::All(const Description& type) const
{
	std::map<std::string_view, void*> all; // the first of a name is the one that is found by it
	// Goes through the libraries in the same order as Find. emplace keeps the entry that is
	// already there, so an asset hidden by a later one is left out.
	for (const auto& library : std::views::reverse(_libraries))
		for (const Asset& asset : library->Assets)
			if (void* seen = asset.SeenAs(type))
				all.emplace(asset.Name, seen);
	std::vector<std::shared_ptr<void>> found;
	for (const auto& [_, asset] : all)
		found.push_back(Borrow(asset));
	return found;
}

bool Assets::Has(std::string_view name) const
{
	return std::ranges::any_of(_libraries, [&](const auto& library) { return library->ByName.contains(name); });
}

const std::string* Assets::FindText(std::string_view name) const
{
	for (const auto& library : std::views::reverse(_libraries))
	{
		auto found = library->Texts.find(name);
		if (found != library->Texts.end())
			return &found->second;
	}
	return nullptr;
}

std::shared_ptr<const SceneObject> Assets::GetScene(std::string_view name)
{
	for (const auto& library : std::views::reverse(_libraries))
	{
		Asset* scene = library->Find(RecordOf<SceneTemplate>::Info, name);
		if (!scene)
			continue;
		// UnloadUnused has dropped the objects, so the scene is built anew from its file.
		if (!scene->Object)
			AssetLoader(*this, *library).ReadAgain(*scene);
		return scene->Object;
	}
	throw ConfigurationException(Format("There is no scene named \"{0}\".", name));
}

Flow<> Assets::UnloadUnused()
{
	co_await EndOfFrame();
	for (const auto& library : _libraries)
		for (Asset& asset : library->Assets)
			if (asset.Kind == &RecordOf<SceneTemplate>::Info)
				asset.Object.reset();
}

} // namespace rooftop
