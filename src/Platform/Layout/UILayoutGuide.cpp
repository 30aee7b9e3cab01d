/*
 * Reads a guide's frame from its region's layout engine, giving an empty rectangle without an
 * owner, an engine or a known frame.
 */
#include "Platform/Layout/UILayoutGuide.h"

#include "Platform/Layout/LayoutEngine.h"

QRectF UILayoutGuide::layoutFrame() const
{
    const LayoutEngine *engine = owner_ ? owner_->region().engine_.get() : nullptr;
    return engine ? engine->frame(*this).value_or(QRectF()) : QRectF();
}
