/*
 * Takes its content through setters and reports taps through two callbacks, so the header needs to
 * know nothing about the screen that owns it. The collection view layout drives its look
 * separately, through applyLayoutAttributes.
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionReusableView.h"

#include <QDate>

class RZDestinationSearchView;
class RZSimpleDateView;
class UILabel;
class URLImageView;

// The chosen city and dates, on the city's photo, which fades and stretches with the scroll position.
class RZStickyHeaderView : public UICollectionReusableView
{
public:
    RZStickyHeaderView();

    void setDestinationActionBlock(std::function<void()> action);
    // Replaces the action of both date fields; the flag tells which one was tapped.
    void setDatesActionBlock(std::function<void(bool pickStartDate)> action);

    void setBackgroundImageURL(const QUrl &url);
    void setCityName(const QString &name);
    void setCheckinDate(QDate date);
    void setCheckoutDate(QDate date);

    void applyLayoutAttributes(const UICollectionViewLayoutAttributes &attributes) override;

private:
    void languageDidChange() override { updateTitles(); }
    void updateTitles();

    // The subviews are created once and never replaced; the setters only change their content.
    const std::shared_ptr<URLImageView> backgroundImage_;
    const std::shared_ptr<UILabel> titleTextLabel_;
    const std::shared_ptr<UIView> yellowBoxView_;
    const std::shared_ptr<RZDestinationSearchView> destinationView_;
    const std::shared_ptr<RZSimpleDateView> checkinView_, checkoutView_;
};
