/*
 * Describes a content without fields, which matches by kind alone.
 */
#include "metagame/contents/PlayOfflineContent.h"

namespace rooftop {

DESCRIBE(PlayOfflineContent)

} // namespace rooftop
