/*
 * Provides the one host per context on which shared routines run. Instance makes its scene object
 * when there is none and keeps it across scene loads; StartCoroutine hands a routine to the host's
 * own flows.
 */
#include "studio/routines/CoroutineRunnerRoot.h"

#include "base/Context.h"
#include "engine/flow/Flows.h"
#include "engine/scene/Scenes.h"

namespace rooftop {

DESCRIBE_DERIVED(CoroutineRunnerRoot, Component)

namespace {

struct Host
{
	Ref<CoroutineRunnerRoot> Instance;
};

} // namespace

CoroutineRunnerRoot& CoroutineRunnerRoot::Instance()
{
	// A reference to the stored slot, not a copy, so that the assignment below is what later calls
	// find.
	Ref<CoroutineRunnerRoot>& instance = Context::Current().Get<Host>().Instance;
	if (!instance)
	{
		SceneObject& object = Scenes::Current().Create("CoroutinesRunner");
		Scenes::Current().KeepAcrossLoads(object);
		instance = object.Add<CoroutineRunnerRoot>();
	}
	return *instance;
}

Task<> CoroutineRunnerRoot::StartCoroutine(Flow<> routine) { return Flows().Start(std::move(routine)); }

} // namespace rooftop
