/*
 * Ties a caller's callback to the loader that serves it, and acts as the caller's means of
 * cancelling.
 */
#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Foundation/Weak.h"

class RZLocationImageURLLoader;

// One caller's share in the lookup of a location's picture.
class RZLocationImageCall : public CancellableRequest
{
public:
    using Callback = std::function<void(const UIImage &image, bool isFinal)>;

    RZLocationImageCall(Weak<RZLocationImageURLLoader> parent, Callback callback)
        : parent_(std::move(parent)), callback_(std::move(callback))
    {
    }

    void finishWithImage(const UIImage &image);
    void cancel() override;
    bool inProgress() const override { return bool(callback_); }

private:
    // Weak, because the loader owns its calls; a strong pointer would form a cycle.
    const Weak<RZLocationImageURLLoader> parent_;
    // Null once finished or cancelled, which is what inProgress() reports.
    Callback callback_;
};
