#pragma once

#include "base/ids/SceneId.h"
#include "base/records/Describe.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

// Attributes that all units of a scene have from the start: if nobody may climb there, for example.
struct SceneAttributeConfig
{
	rooftop::SceneId SceneId;
	List<UnitAttribute> Player = Empty;
	List<UnitAttribute> Enemy = Empty; // and everybody else

	DESCRIBED(SceneAttributeConfig)
};

struct SceneAttributeConfigs
{
	List<SceneAttributeConfig> SceneAttributes = Empty;

	// The first of that scene; null if it has none.
	const SceneAttributeConfig* GetSceneAttributeConfigBySceneId(const SceneId& sceneId) const;

	DESCRIBED(SceneAttributeConfigs)
};

} // namespace rooftop
