/*
 * Describes the authored fields of looks and curves; MessageViewInfo, which only points to them,
 * has none.
 */
#include "ui/battle/messages/MessageViewSettings.h"

namespace rooftop {

DESCRIBE(MessageViewSettings, TextColor, Lifetime, Size, Rotation, MoveDistance, MoveHeight, LeftRotations, RightRotations)
DESCRIBE(MessageCurves, Size, Move, Rotate)

} // namespace rooftop
