/*
 * Pairs the two notifications through isAnnounced_, so a did-change follows only a will-change.
 */
#include "ReactiveValues/RVKVONotifier.h"

RVKVONotifier::~RVKVONotifier()
{
    // Balance the pending will-change notification.
    inputSettled(false);
}

void RVKVONotifier::inputWillChange()
{
    isAnnounced_ = true;
    if (const Object *object = object_.get())
        object->willChange(key_);
}

void RVKVONotifier::inputSettled(bool)
{
    // Connecting to a clean input settles without an announcement, so nothing is sent.
    if (!std::exchange(isAnnounced_, false))
        return;
    if (const Object *object = object_.get())
        object->didChange(key_);
}
