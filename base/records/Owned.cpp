#include "base/records/Owned.h"

namespace rooftop {

AnyOwned::~AnyOwned() = default;

} // namespace rooftop
