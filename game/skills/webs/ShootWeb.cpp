#include "game/skills/webs/ShootWeb.h"

#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"

namespace rooftop {

static Flow<> LetGoWhenItSticks(Ref<IWebRenderer> web, float lifetime)
{
	bool sticks = false;
	const Subscription grown = web->OnSpawnComplete().Subscribe([&sticks] { sticks = true; });
	co_await Until([&] { return sticks || !web; });
	if (web)
		web->Destroy(lifetime);
}

template<class Target>
static Ref<IWebRenderer> Shoot(IWebSpawner& webs, const IUnit& unit, HumanBone hand, Target& target, float lifetime)
{
	SceneObject* from = unit.Animator().GetBone(hand);
	const Ref<IWebRenderer> web = from ? webs.Spawn() : Ref<IWebRenderer>();
	if (web)
	{
		web->Shoot(*from, target);
		Forget(LetGoWhenItSticks(web, lifetime));
	}
	return web;
}

Ref<IWebRenderer> ShootWeb(IWebSpawner& webs, const IUnit& unit, HumanBone hand, const Vector3& place, float lifetime)
{
	return Shoot(webs, unit, hand, place, lifetime);
}

Ref<IWebRenderer> ShootWeb(IWebSpawner& webs, const IUnit& unit, HumanBone hand, SceneObject& target, float lifetime)
{
	return Shoot(webs, unit, hand, target, lifetime);
}

} // namespace rooftop
