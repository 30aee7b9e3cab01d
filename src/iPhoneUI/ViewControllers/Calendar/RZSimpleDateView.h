#pragma once

#include "Platform/Views/UIView.h"

#include <QDate>

class NSLayoutConstraint;
class UIButton;
class UILabel;

// A tappable check-in or check-out field: a title with the date below it.
class RZSimpleDateView : public UIView
{
public:
    explicit RZSimpleDateView(const QRectF &frame = {});

    QDate date() const { return date_; }
    void setDate(QDate date);
    QString title() const;
    void setTitle(const QString &title);
    // For screens with little space.
    bool isCompactMode() const { return compactMode_; }
    void setCompactMode(bool compact);
    // Marks yesterday's date with a moon icon, for a night that has already begun.
    void setMarkYesterdayDate(bool mark);
    void setTopPadding(double padding);

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    const std::shared_ptr<UILabel> &dateLabel() const { return dateLabel_; }

    void on(unsigned controlEvents, std::function<void()> action);
    void onTap(std::function<void()> action);
    void removeActions(unsigned controlEvents);

private:
    void languageDidChange() override;
    void arrange();
    void updateDate();
    void updateLabelProperties();
    void alignTexts();

    bool markYesterdayDate_ = false;
    bool compactMode_ = false;
    QDate date_;
    std::shared_ptr<UILabel> titleLabel_, dateLabel_;
    std::shared_ptr<NSLayoutConstraint> topPadding_;
    std::shared_ptr<UIButton> button_;
    Subscription dayChanges_;
};
