#pragma once

#include "Platform/Text/UIFont.h"
#include "Platform/Views/UIStackView.h"
#include "Platform/Views/UIViewController.h"

class UILabel;
class UIScrollView;

// A catalogue page: a column of cards with live components.
class CatalogueSheet : public UIViewController
{
public:
    using Fill = std::function<void(CatalogueSheet &sheet)>;

    CatalogueSheet(const QString &title, Fill fill);

    void viewDidLoad() override;

    // Starts a new card.
    void card(const QString &title);
    void card();
    void note(const QString &text);
    // Appends a full-width view to the current card.
    void add(const std::shared_ptr<UIView> &view);
    void add(const std::shared_ptr<UIView> &view, double height);
    // Side by side and equally wide.
    void addRow(std::vector<std::shared_ptr<UIView>> views, double height);
    // Adds the view with its name at the other end of the row.
    void addNamed(const QString &name, const std::shared_ptr<UIView> &view);
    void addButton(const QString &title, std::function<void()> action);

    static std::shared_ptr<UILabel> label(const QString &text, const UIFont &font, const QColor &color);

private:
    const Fill fill_;
    std::shared_ptr<UIScrollView> scroll_;
    std::shared_ptr<UIStackView> cards_, card_;
    Subscription keyboardInset_;
};
