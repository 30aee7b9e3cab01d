/*
 * Forwards the public interface of a loading sheet to a shared state object, which reports to a
 * queue. The default queue is a single shared slot, read when a sheet is created; replacing it
 * later doesn't move existing sheets.
 */
#include "UI/Presentation/Loading/RZLoadingSheet.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Singletons.h"
#include "UI/Presentation/Loading/RZLoadingSheetImpl.h"

static std::shared_ptr<RZLoadingSheetQueue> &sharedQueue()
{
    // Starts out null. The slot is returned by reference, so that setDefaultQueue() can assign to
    // it.
    return singleton([] { return std::shared_ptr<RZLoadingSheetQueue>(); });
}

const std::shared_ptr<RZLoadingSheetQueue> &RZLoadingSheet::defaultQueue()
{
    return sharedQueue();
}

void RZLoadingSheet::setDefaultQueue(std::shared_ptr<RZLoadingSheetQueue> queue)
{
    sharedQueue() = std::move(queue);
}

RZLoadingSheet::RZLoadingSheet(const QString &message) : RZLoadingSheet(defaultQueue())
{
    setMessage(message);
}

RZLoadingSheet::RZLoadingSheet(std::shared_ptr<RZLoadingSheetQueue> queue)
    : impl_(std::make_shared<RZLoadingSheetImpl>(std::move(queue)))
{
}

// The queue holds plain pointers to the state, so it must be removed there before it is freed. On
// another thread, the closure takes over the state and keeps it alive until the main queue has
// hidden it.
RZLoadingSheet::~RZLoadingSheet()
{
    if (DispatchQueue::main().isCurrent())
        hide();
    else
        DispatchQueue::main().async([impl = std::move(impl_)] { impl->setHidden(true); });
}

void RZLoadingSheet::show()
{
    impl_->setHidden(false);
}
void RZLoadingSheet::hide()
{
    impl_->setHidden(true);
}
bool RZLoadingSheet::hidden() const
{
    return impl_->hidden();
}
bool RZLoadingSheet::canBeShown() const
{
    return impl_->canBeShown();
}
void RZLoadingSheet::setCanBeShown(bool canBeShown)
{
    impl_->setCanBeShown(canBeShown);
}
const QString &RZLoadingSheet::message() const
{
    return impl_->message();
}
void RZLoadingSheet::setMessage(const QString &message)
{
    impl_->setMessage(message);
}
bool RZLoadingSheet::showUSPs() const
{
    return impl_->showUSPs();
}
void RZLoadingSheet::setShowUSPs(bool show)
{
    impl_->setShowUSPs(show);
}

void RZLoadingSheet::setCancelCallback(std::function<void()> callback)
{
    impl_->setCancelCallback(std::move(callback));
}
