#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

#include <QUrl>

class HeartButton;
class PlacePhotoView;
class RZInsetLabel;
class UIStackView;

// A place in a list: its photo with a heart, and details below.
class DestinationCardCell : public UITableViewCell
{
public:
    explicit DestinationCardCell(const QString &reuseIdentifier);

    void show(const QUrl &photo, const QString &name, const QString &location);
    // A number or a value at the photo's corner; empty hides it.
    void setBadges(const QString &rank, const QString &value);
    void setLoved(bool isLoved);
    const std::shared_ptr<HeartButton> &heart() const { return heart_; }
    std::function<void()> heartTapped;

protected:
    const std::shared_ptr<UIStackView> &details() const { return details_; }

private:
    const std::shared_ptr<PlacePhotoView> photo_;
    const std::shared_ptr<UILabel> name_, location_;
    const std::shared_ptr<RZInsetLabel> rank_, value_;
    const std::shared_ptr<HeartButton> heart_;
    const std::shared_ptr<UIStackView> details_;
};
