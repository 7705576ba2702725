/*
 * Shoots a web from a unit's bone and leaves a flow behind that makes it fall once it has stuck.
 * The flow holds only the web and the lifetime, so it does not need the unit any more.
 */
#include "game/skills/webs/ShootWeb.h"

#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/skills/MathWebConfig.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

static Flow<> LetGoWhenItSticks(Ref<IWebRenderer> web, float lifetime)
{
	bool sticks = false;
	const Subscription grown = web->OnSpawnComplete().Subscribe([&sticks] { sticks = true; });
	// The wait also ends when the web vanishes before it sticks; otherwise the flow would wait
	// forever.
	co_await Until([&] { return sticks || !web; });
	if (web)
		web->Destroy(lifetime);
}

// Target is a fixed place or a scene object, and its type picks the matching Shoot of the web.
template<class Target>
static Ref<IWebRenderer> Shoot(
	IWebSpawner& webs, const IUnit& unit, HumanBone hand, Target& target, float lifetime, const MathWebConfig* look)
{
	SceneObject* from = unit.Skin().GetBone(hand);
	// A look counts only with both its spawn and destroy data. If one is missing, the spawner's
	// default replaces the whole look.
	const bool hasLook = look && look->Spawn && look->Destroy;
	const Ref<IWebRenderer> web = !from ? Ref<IWebRenderer>() : hasLook ? webs.Spawn(*look) : webs.Spawn();
	if (web)
	{
		web->Shoot(*from, target);
		Forget(LetGoWhenItSticks(web, lifetime));
	}
	return web;
}

Ref<IWebRenderer> ShootWeb(IWebSpawner& webs, const IUnit& unit, HumanBone hand, const Vector3& place, float lifetime,
	const MathWebConfig* look)
{
	return Shoot(webs, unit, hand, place, lifetime, look);
}

Ref<IWebRenderer> ShootWeb(IWebSpawner& webs, const IUnit& unit, HumanBone hand, SceneObject& target, float lifetime,
	const MathWebConfig* look)
{
	return Shoot(webs, unit, hand, target, lifetime, look);
}

} // namespace rooftop
