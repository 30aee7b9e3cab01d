#pragma once

#include <QString>

#include <functional>
#include <memory>

class RZLoadingSheetImpl;
class RZLoadingSheetQueue;

// A full-screen loading overlay. Several can be active at once; the newest is visible. Destroying a sheet hides it and
// is safe on any thread; everything else is main thread only.
class RZLoadingSheet
{
public:
    // Joins the default queue. If there is none, the sheet is never shown.
    explicit RZLoadingSheet(const QString &message = {});
    explicit RZLoadingSheet(std::shared_ptr<RZLoadingSheetQueue> queue);
    ~RZLoadingSheet();
    RZLoadingSheet(const RZLoadingSheet &) = delete;

    void show();
    void hide();
    bool hidden() const;
    // A sheet that can't be shown yet keeps its position in the queue.
    bool canBeShown() const;
    void setCanBeShown(bool canBeShown);

    const QString &message() const;
    void setMessage(const QString &message);
    // Whether selling points are shown while loading.
    bool showUSPs() const;
    void setShowUSPs(bool show);
    // Adds a cancel button. The sheet is hidden before the callback runs.
    void setCancelCallback(std::function<void()> callback);

    static const std::shared_ptr<RZLoadingSheetQueue> &defaultQueue();
    static void setDefaultQueue(std::shared_ptr<RZLoadingSheetQueue> queue);

private:
    std::shared_ptr<RZLoadingSheetImpl> impl_;
};
