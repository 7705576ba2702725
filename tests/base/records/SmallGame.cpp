/*
 * Registers the members by which documents read and write the small game; a derived type lists
 * just its own, and Cached is marked NotSaved, so it is missing from the written text.
 */
#include "tests/base/records/SmallGame.h"

namespace rooftop {

DESCRIBE_INTERFACE(IResource)
DESCRIBE(Resource, Amount)
DESCRIBE_DERIVED(Cash, Resource)
DESCRIBE_DERIVED(CharacterParts, Resource, CharacterId)
DESCRIBE_INTERFACE(IContent)
DESCRIBE_INTERFACE(IUnique)
DESCRIBE(ResourceContent, Resource)
DESCRIBE(SkinContent, Skin)
DESCRIBE(SuitCases, KilledEnemies)
DESCRIBE(Progress, CurrentLevel, Health, StartedAt, Loot)
DESCRIBE_DERIVED(ArenaProgress, Progress, Score)
DESCRIBE(SmallState, DeviceId, Best, Worst, IsPaid, Money, Parts, Heroes, Progress, Arena, SuitCases, Home, Ratio,
	(Cached, NotSaved))

} // namespace rooftop
