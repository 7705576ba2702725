#include "metagame/core/Stat.h"

namespace rooftop {

DESCRIBE(Stat, Name, Value)

} // namespace rooftop
