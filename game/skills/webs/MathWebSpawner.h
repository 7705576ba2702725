#pragma once

#include "game/skills/IWebSpawner.h"
#include "game/skills/MathWebConfig.h"

#include <vector>

namespace rooftop {

class IGameObjectFactory;
class MathWeb;
class SceneObject;

// The resource "Webs": the template of web lines, and how they behave unless a skill says otherwise.
struct MathWebSpawnerSettings
{
	std::shared_ptr<const MathWeb> WebPrefab;
	MathWebConfig Default;

	DESCRIBED(MathWebSpawnerSettings)
};

class MathWebSpawner final : public IWebSpawner
{
public:
	MathWebSpawner(std::shared_ptr<const MathWebSpawnerSettings> settings, IGameObjectFactory& objects)
		: _settings(std::move(settings)), _objects(objects) {}

	Ref<IWebRenderer> Spawn() override { return Spawn(_settings->Default); }
	Ref<IWebRenderer> Spawn(const MathWebConfig& config) override;
	void ClearAll() override;

private:
	std::shared_ptr<const MathWebSpawnerSettings> _settings;
	IGameObjectFactory& _objects;
	std::vector<Ref<SceneObject>> _webs;
};

} // namespace rooftop
