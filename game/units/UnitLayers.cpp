/*
 * Puts a unit's body on a layer, named or chosen by team, and lists the tags that content may use.
 */
#include "game/units/UnitLayers.h"

#include "engine/assets/ContentRule.h"
#include "engine/scene/Layers.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"

namespace rooftop {

RULE(ObjectTemplate, Tag, Names("tag that the game knows"))

static const ContentNames tags("tag that the game knows", nullptr, [](const AssetLibrary&, ContentNames::Set& names) {
	names.insert({TagName::UnWalkable, TagName::InvisibleBarrier, TagName::Water, "Player", "WebSwingVolume", "Floor"});
});

void SetLayer(const IUnit& unit, std::string_view layer)
{
	unit.Body().Transform().SetLayer(Layers::Current().Find(layer));
}

void RestoreLayer(const IUnit& unit)
{
	// Every team but Enemy lands on the player layer, so a new team would too.
	SetLayer(unit, unit.Team() == UnitType::Enemy ? LayerName::Enemy : LayerName::Player);
}

} // namespace rooftop
