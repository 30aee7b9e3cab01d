/*
 * Shows a vertically centred message, with a spinner above it while work is in progress. The two
 * show methods set the same label and differ in whether the spinner runs. Both views are made in
 * the constructor, so a message can be set before the view has loaded.
 */
#include "iPhoneUI/ViewControllers/Messaging/Requests/Dashboard/P2GDashboardLoadingViewController.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

P2GDashboardLoadingViewController::P2GDashboardLoadingViewController()
    : statusLabel_(styledLabel(resvanaSubtitle(), resvanaGrayColor01(), 0)),
      activityIndicator_(std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray))
{
    statusLabel_->setTextAlignment(TextAlignment::Center);
}

void P2GDashboardLoadingViewController::showProgressWithMessage(const QString &message)
{
    statusLabel_->setText(message);
    activityIndicator_->startAnimating();
}

void P2GDashboardLoadingViewController::showStaticMessage(const QString &message)
{
    statusLabel_->setText(message);
    // By default a stopped UIActivityIndicatorView hides itself, which leaves the message alone.
    activityIndicator_->stopAnimating();
}

void P2GDashboardLoadingViewController::viewDidLoad()
{
    view()->setBackgroundColor(resvanaGrayColor04());
    const auto column = columnOf({activityIndicator_, statusLabel_}, 12, UIStackViewAlignment::Center);
    addConstrainedSubviews(*view(), {column});
    activate({
        column->centerY() == view()->centerY(),
        column->leading() == view()->leading() + 30,
        column->trailing() == view()->trailing() - 30,
    });
}
