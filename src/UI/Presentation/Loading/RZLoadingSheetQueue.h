#pragma once

#include "UI/Presentation/Loading/LoadingViewController.h"

class RZLoadingSheetImpl;
class UIWindow;

// Chooses a window's visible loading sheet: the newest one that can be shown. All sheets share one view controller.
class RZLoadingSheetQueue : public Object, public LoadingViewDelegate
{
public:
    explicit RZLoadingSheetQueue(Weak<UIWindow> window);
    ~RZLoadingSheetQueue() override;

    // Null until a sheet has been shown.
    const std::shared_ptr<LoadingViewController> &loadingViewController() const { return loadingViewController_; }

    // Called by the sheets.
    void addToQueue(RZLoadingSheetImpl &sheet);
    void removeFromQueue(RZLoadingSheetImpl &sheet, bool animated);
    bool isShowingSheet() const { return currentSheet_ != nullptr; }
    void updateCurrentSheet(bool animated);
    void updateLoadingViewControllerForSheet(const RZLoadingSheetImpl *sheet);

    void loadingViewCloseButtonPressed() override;

private:
    RZLoadingSheetImpl *sheetToShow() const;
    UIWindow &windowToCover() const;
    void cover();
    void uncover();

    const Weak<UIWindow> window_;
    std::shared_ptr<LoadingViewController> loadingViewController_;
    std::vector<RZLoadingSheetImpl *> sheets_; // the newest one last
    RZLoadingSheetImpl *currentSheet_ = nullptr;
    Weak<UIResponder> firstResponder_; // restored after hiding
};
