#include "engine/assets/Assets.h"

#include "base/Context.h"
#include "base/Errors.h"
#include "engine/assets/AssetLoader.h"
#include "engine/scene/SceneTemplate.h"

namespace rooftop {

DESCRIBE_INTERFACE(Asset)

namespace {

// They live as long as the assets, for the whole run; so those that name each other in a circle don't keep it.
std::shared_ptr<void> Borrow(void* asset) { return {std::shared_ptr<void>(), asset}; }

} // namespace

void* Asset::SeenAs(const Description& type) const
{
	if (!Object)
		return CastTo(type, {Kind, Record.get()});
	if (Kind == &RecordOf<SceneTemplate>::Info)
		return nullptr;
	if (&type == &RecordOf<SceneObject>::Info)
		return Object.get();
	const Component* component = Object->Find(type);
	return component ? component->SeenAs(type) : nullptr;
}

Assets& Assets::Current() { return Context::Current().Get<Assets>(); }

void Assets::Load(const std::string& folder) { AssetLoader(*this).Load(folder); }

std::shared_ptr<void> Assets::Find(const Description& type, std::string_view name) const
{
	auto named = _byName.find(name);
	if (named != _byName.end())
		for (const Asset* asset : named->second)
			if (void* found = asset->SeenAs(type))
				return Borrow(found);
	return nullptr;
}

std::shared_ptr<void> Assets::Get(const Description& type, std::string_view name) const
{
	std::shared_ptr<void> found = Find(type, name);
	if (!found)
		throw ConfigurationException("There is no " + std::string(type.Name) + " named \"" + std::string(name) + "\".");
	return found;
}

const SceneObject& Assets::GetScene(std::string_view name) const
{
	auto named = _byName.find(name);
	if (named != _byName.end())
		for (const Asset* asset : named->second)
			if (asset->Kind == &RecordOf<SceneTemplate>::Info)
				return *asset->Object;
	throw ConfigurationException("There is no scene named \"" + std::string(name) + "\".");
}

const std::string* Assets::FindText(std::string_view name) const
{
	auto found = _texts.find(name);
	return found == _texts.end() ? nullptr : &found->second;
}

} // namespace rooftop
