#include "app/composition/StandIns.h"

#include "app/composition/WindowStandIns.h"
#include "app/testing/ITestScenarioService.h"
#include "base/container/Container.h"

namespace rooftop {

namespace {

struct NoTests final : ITestScenarioService
{
	bool CanRunTestScenario() const override { return false; }
	Flow<> RunTestScenario() override { co_return; }
};

} // namespace

void BindStandIns(Container& container)
{
	container.Bind<WindowStandIns>().Single().NonLazy();
	container.Bind<NoTests>().As<ITestScenarioService>().Single();
}

} // namespace rooftop
