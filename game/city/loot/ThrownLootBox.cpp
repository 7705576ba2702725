/*
 * Returns a thrown box to its pool once it is opened, and withdraws it from the service whenever
 * it is switched off.
 */
#include "game/city/loot/ThrownLootBox.h"

#include "base/container/Container.h"
#include "engine/scene/SceneObject.h"
#include "game/city/ILootBoxService.h"
#include "game/city/Throwable.h"

namespace rooftop {

DESCRIBE_DERIVED(ThrownLootBox, BaseLootBoxObject)

void ThrownLootBox::Open(const Vector3& place, const IContent& reward)
{
	BaseLootBoxObject::Open(place, reward);
	ReturnToPool();
}

// The object must also have a Throwable, as the result isn't checked.
void ThrownLootBox::ReturnToPool() const { Object().Find<Throwable>()->Release(); }

void ThrownLootBox::WhenDisabled() { _boxes->RemoveLootBox(*this); }

} // namespace rooftop
