/*
 * Delivers the final picture to one caller, or withdraws that caller from the shared loader.
 */
#include "Core/Photos/Locations/RZLocationImageCall.h"

#include "Core/Photos/Locations/RZLocationImageURLLoader.h"

void RZLocationImageCall::finishWithImage(const UIImage &image)
{
    // The callback is emptied before it runs, so finishing again or cancelling from inside it
    // can't call it twice.
    if (const Callback callback = std::exchange(callback_, nullptr))
        callback(image, true);
}

void RZLocationImageCall::cancel()
{
    callback_ = nullptr;
    // The locked pointer keeps the loader alive while cancelCall() makes the provider drop it.
    if (const auto parent = parent_.lock())
        parent->cancelCall(*this);
}
