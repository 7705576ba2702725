#include "base/Owned.h"

namespace rooftop {

AnyOwned::~AnyOwned() = default;

} // namespace rooftop
