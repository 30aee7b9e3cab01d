/*
 * Declares the state shared between a loading sheet and its queue, with setters that notify the
 * queue of changes.
 */
#pragma once

#include <QString>

#include <functional>
#include <memory>

class RZLoadingSheetQueue;

// A loading sheet's state. It outlives the RZLoadingSheet when that is destroyed on another thread.
class RZLoadingSheetImpl
{
public:
    explicit RZLoadingSheetImpl(std::shared_ptr<RZLoadingSheetQueue> queue) : queue_(std::move(queue)) {}
    // The queue identifies a sheet by its address, so a copy would be a different sheet to it.
    RZLoadingSheetImpl(const RZLoadingSheetImpl &) = delete;

    bool hidden() const { return hidden_; }
    // The animation applies only to hiding; it is ignored when showing.
    void setHidden(bool hidden, bool animated = false);
    bool canBeShown() const { return canBeShown_; }
    void setCanBeShown(bool canBeShown);
    const QString &message() const { return message_; }
    void setMessage(const QString &message);
    bool showUSPs() const { return showUSPs_; }
    void setShowUSPs(bool show);
    const std::function<void()> &cancelCallback() const { return cancelCallback_; }
    void setCancelCallback(std::function<void()> callback);

private:
    void looksChanged() const;

    // Shared ownership keeps the queue alive as long as one of its sheets.
    const std::shared_ptr<RZLoadingSheetQueue> queue_; // may be null
    std::function<void()> cancelCallback_;
    QString message_;
    // Hidden at first, so that the first setHidden(false) counts as a change and joins the queue.
    bool hidden_ = true;
    bool canBeShown_ = true;
    bool showUSPs_ = true;
};
