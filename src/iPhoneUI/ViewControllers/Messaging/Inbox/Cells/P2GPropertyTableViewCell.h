#pragma once

#include "UI/Presentation/Cells/DarkeningTableViewCell.h"

#include <QUrl>

class UIImageView;
class UILabel;
class UIStackView;
struct P2GMessageThread;

// A property with its picture, its name, the days of the stay and a third line.
class P2GPropertyTableViewCell : public DarkeningTableViewCell
{
public:
    // For rows that leave the screen.
    void stopLoadingPicture();

protected:
    P2GPropertyTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier);

    void setMessageThread(const P2GMessageThread &thread);

    const std::shared_ptr<UILabel> labelTitle_, labelLine2_, labelLine3_;
    const std::shared_ptr<UIStackView> row_; // the picture and the texts
    const std::shared_ptr<UIStackView> secondLine_;

private:
    const std::shared_ptr<UIImageView> propertyImageView_;
    QUrl pictureURL_; // shown or being loaded
    QString pictureReference_;
    bool isLoadingPicture_ = false;
};
