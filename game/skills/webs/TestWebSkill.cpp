/*
 * Shoots all the listed webs at once, straight ahead of the hero, waits until they should be gone
 * and clears up the rest.
 */
#include "game/skills/webs/TestWebSkill.h"

#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/webs/ShootWeb.h"
#include "game/units/IUnit.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSkin.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(TestWebConfig, SpawnBone, Distance, SpawnDuration)
DESCRIBE_DERIVED(TestWebSkillModel, ActiveSkillModel, WebList, DespawnDelay)
MAKES(TestWebSkillModel, TestWebSkill)

Flow<> TestWebSkill::SkillSequence()
{
	_changes.Apply(Unit(), UnitAttribute::ForceMoving);
	float longest = 0;
	for (const TestWebConfig& web : _model.WebList)
	{
		// This time only sets how long the skill waits; it is not passed on to the web.
		longest = std::max(longest, web.SpawnDuration);
		if (const SceneObject* hand = Unit().Skin().GetBone(web.SpawnBone))
			_webRenderers.push_back(ShootWeb(_webSpawner, Unit(), web.SpawnBone,
				hand->Position() + Unit().Body().Forward() * web.Distance, _model.DespawnDelay));
	}
	// With spawn durations of 0.5 and 0.8 and a delay of 1, the skill lasts 1.8 seconds.
	co_await Seconds(longest);
	co_await Seconds(_model.DespawnDelay);
}

void TestWebSkill::FinalizeSkill()
{
	// Webs that have vanished by themselves are skipped, so this matters mainly when the skill
	// ends early.
	for (const Ref<IWebRenderer>& web : std::exchange(_webRenderers, {}))
		if (web)
			web->Destroy();
}

} // namespace rooftop
