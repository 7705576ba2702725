#include "base/records/Describe.h"

namespace rooftop {

namespace {

// A scene that authors choose. Nothing reads it.
struct SceneSelector
{
	std::string Scene;

	DESCRIBED(SceneSelector)
};

} // namespace

DESCRIBE(SceneSelector, Scene)

} // namespace rooftop
