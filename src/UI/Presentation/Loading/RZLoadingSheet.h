#pragma once

#include <QString>

#include <functional>
#include <memory>

class RZLoadingSheetImpl;
class RZLoadingSheetQueue;

// A cover over the whole application for as long as the traveller has to wait. Any number may be shown at once: the
// newest one is seen. Whoever lets go of its sheet hides it, which may happen on any thread; all else is for the main
// one.
class RZLoadingSheet
{
public:
    // Joins the default queue. Without one the sheet is never seen.
    explicit RZLoadingSheet(const QString &message = {});
    explicit RZLoadingSheet(std::shared_ptr<RZLoadingSheetQueue> queue);
    ~RZLoadingSheet();
    RZLoadingSheet(const RZLoadingSheet &) = delete;

    void show();
    void hide();
    bool hidden() const;
    // A sheet that can't be shown for now keeps its place among the others.
    bool canBeShown() const;
    void setCanBeShown(bool canBeShown);

    const QString &message() const;
    void setMessage(const QString &message);
    // Tells what speaks for us while the traveller waits.
    bool showUSPs() const;
    void setShowUSPs(bool show);
    // Offers to cancel. The sheet is hidden by the time the callback runs.
    void setCancelCallback(std::function<void()> callback);

    static const std::shared_ptr<RZLoadingSheetQueue> &defaultQueue();
    static void setDefaultQueue(std::shared_ptr<RZLoadingSheetQueue> queue);

private:
    std::shared_ptr<RZLoadingSheetImpl> impl_;
};
