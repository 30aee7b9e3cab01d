#pragma once

#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/UIViewController.h"

// Covers the dashboard while its list is empty: either it is loading, or it couldn't be loaded.
class P2GDashboardLoadingViewController : public UIViewController
{
public:
    P2GDashboardLoadingViewController();

    void showProgressWithMessage(const QString &message);
    void showStaticMessage(const QString &message);

    void viewDidLoad() override;

private:
    const std::shared_ptr<UILabel> statusLabel_;
    const std::shared_ptr<UIActivityIndicatorView> activityIndicator_;
};
