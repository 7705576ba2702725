#include "game/units/UnitLayers.h"

#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"

namespace rooftop {

void SetLayer(const IUnit& unit, std::string_view layer)
{
	unit.Body().Transform().SetLayer(Layers::Current().Find(layer));
}

void RestoreLayer(const IUnit& unit)
{
	SetLayer(unit, unit.Team() == UnitType::Enemy ? LayerName::Enemy : LayerName::Player);
}

} // namespace rooftop
