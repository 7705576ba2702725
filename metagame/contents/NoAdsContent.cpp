#include "metagame/contents/NoAdsContent.h"

namespace rooftop {

DESCRIBE(NoAdsContent)

} // namespace rooftop
