/*
 * Describes the interface `IEnemyController` for the records, without any logic.
 */
#include "game/enemies/IEnemyController.h"

#include "base/records/Describe.h"

namespace rooftop {

DESCRIBE_INTERFACE(IEnemyController)

} // namespace rooftop
