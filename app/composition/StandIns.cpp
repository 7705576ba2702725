#include "app/composition/StandIns.h"

#include "app/composition/WindowStandIns.h"
#include "base/container/Container.h"

namespace rooftop {

void BindStandIns(Container& container)
{
	container.Bind<WindowStandIns>().Single().NonLazy();
}

} // namespace rooftop
