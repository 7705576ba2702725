#include "app/composition/StandIns.h"

#include "app/composition/WindowStandIns.h"
#include "app/testing/ITestScenarioService.h"
#include "base/container/Container.h"
#include "game/analytics/IANRCheatOptions.h"

namespace rooftop {

namespace {

struct NoTests final : ITestScenarioService, IANRCheatOptions
{
	bool GenerateANROnAppPause() const override { return false; }
	void GenerateANR() override {}
	bool CanRunTestScenario() const override { return false; }
	Flow<> RunTestScenario() override { co_return; }
};

} // namespace

void BindStandIns(Container& container)
{
	container.Bind<WindowStandIns>().Single().NonLazy();
	container.Bind<NoTests>().As<ITestScenarioService, IANRCheatOptions>().Single();
}

} // namespace rooftop
