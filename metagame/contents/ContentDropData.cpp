/*
 * Describes a drop entry by its weight and both contents.
 */
#include "metagame/contents/ContentDropData.h"

namespace rooftop {

DESCRIBE(ContentDropData, Weight, Content, AlternateContent)

} // namespace rooftop
