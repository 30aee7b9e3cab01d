/*
 * Shows the keys for the attached input and turns touches into edits of its text. attachTo() sets
 * the target and calls arrange(), which builds the key views; label() later refreshes them in
 * place. A touch runs through press() and release(), and a committed key goes on to perform(),
 * which writes, changes the plane or language, or dismisses. Only one key is held at a time, and
 * its touch, balloon and timers are dropped together in release(). The owner of the text has to
 * report changes through textChanged(), which updates capitals and the Return key.
 */
#include "Platform/TextInput/Keyboard/KeyboardView.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/TextInput/Keyboard/KeyBalloon.h"
#include "Platform/TextInput/Keyboard/KeyboardLanguage.h"
#include "Platform/TextInput/UITextInput.h"
#include "Platform/Views/UIApplication.h"

using enum KeyAction;

static QString systemWord(const char *english)
{
    return UIApplication::shared().systemText(english);
}

KeyboardView::KeyboardView()
{
    setMultipleTouchEnabled(true);
}

double KeyboardView::heightOn(const QSizeF &screen)
{
    // A square screen counts as upright. For example, a phone screen of 375 by 667 gives 216, and
    // the same one turned sideways gives 162.
    const bool isWide = screen.width() > screen.height();
    if (Device::isTablet())
        return isWide && screen.height() >= 600 ? 352 : 264;
    return isWide ? 162 : screen.width() < 414 ? 216 : 226;
}

// Input target

void KeyboardView::attachTo(UITextInput &input, UIResponder &responder)
{
    // Must be compared before responder_ is replaced. Attaching the same responder again keeps the
    // plane the user is on; another one starts afresh.
    const bool isAnother = responder_ != &responder;
    input_ = &input;
    responder_ = &responder;
    const auto languages = KeyboardLanguage::forLanguage(UIApplication::shared().language());
    // The index may not fit a new list, so it goes back to the first layout before arrange() uses
    // it.
    if (std::exchange(languages_, languages) != languages)
        languageIndex_ = 0;
    // Ends a caps lock from the previous input, which textChanged() would otherwise keep.
    capitals_ = Capitals::No;
    const bool startsWithNumbers = traits().keyboardType == UIKeyboardType::NumbersAndPunctuation;
    arrange(!isAnother ? plane_ : startsWithNumbers ? KeyboardPlane::Numbers : KeyboardPlane::Letters);
    textChanged();
}

const UITextInputTraits &KeyboardView::traits() const
{
    // Static because a reference is returned, also when there is no input.
    static const UITextInputTraits standard;
    return input() ? input()->textInputTraits() : standard;
}

const KeyboardLanguage &KeyboardView::language() const
{
    const UIKeyboardType type = traits().keyboardType;
    const bool needsLatin =
        type == UIKeyboardType::ASCIICapable || type == UIKeyboardType::EmailAddress || type == UIKeyboardType::URL;
    // Only the layout is replaced, not languageIndex_, so the user's own language returns with the
    // next ordinary field.
    return needsLatin && !languages_[languageIndex_]->isLatin ? KeyboardLanguage::latin() : *languages_[languageIndex_];
}

KeyboardView::Capitals KeyboardView::capitalsAtCaret() const
{
    const UITextInputTraits &traits = this->traits();
    const bool isAddress =
        traits.keyboardType == UIKeyboardType::EmailAddress || traits.keyboardType == UIKeyboardType::URL;
    if (!input() || traits.isSecureTextEntry || isAddress || !language().hasCapitals)
        return Capitals::No;
    const QString before = input()->textBeforeCaret();
    const bool beginsWord = before.isEmpty() || before.back().isSpace();
    const QString sentence = before.trimmed();
    // After "Hello. " a sentence begins, but not after "Hello.", since the space is missing. A
    // line break counts even without a full stop. The check for an empty sentence must come before
    // back().
    const bool beginsSentence =
        beginsWord && (sentence.isEmpty() || before.endsWith(u'\n') || QStringView(u".!?").contains(sentence.back()));
    switch (traits.autocapitalizationType) {
    case UITextAutocapitalizationType::None: return Capitals::No;
    case UITextAutocapitalizationType::Words: return beginsWord ? Capitals::Next : Capitals::No;
    case UITextAutocapitalizationType::Sentences: return beginsSentence ? Capitals::Next : Capitals::No;
    case UITextAutocapitalizationType::AllCharacters: return Capitals::Locked;
    }
    return Capitals::No;
}

void KeyboardView::textChanged()
{
    // A single shift ends here, because Next is recomputed after the letter, while a caps lock
    // survives. With AllCharacters the state is always recomputed, so switching shift off lasts
    // only until the next change.
    if (capitals_ != Capitals::Locked || traits().autocapitalizationType == UITextAutocapitalizationType::AllCharacters)
        capitals_ = capitalsAtCaret();
    label();
}

// Keys

void KeyboardView::arrange(KeyboardPlane plane)
{
    // Lets go of the held key without typing it, since its view is about to be removed.
    release(false);
    plane_ = plane;
    for (const auto &key : keys_)
        key->removeFromSuperview();
    keys_.clear();
    arrangedFor_ = bounds().size();
    const KeyboardArrangement arrangement(traits(), plane, language(), languages_.size() > 1);
    places_ = arrangement.placesIn(arrangedFor_);
    // Adds one view per place in the same order, because keyAt() uses an index into places_ for
    // keys_ too.
    for (const auto &[key, cell, face] : places_) {
        const KeyView::Look look = lookOf(key, arrangement.isPad());
        keys_.push_back(std::make_shared<KeyView>(key, look, [this, key] { perform(key); }));
        keys_.back()->setFrame(face);
        addSubview(keys_.back());
    }
    label();
}

void KeyboardView::layoutSubviews()
{
    // Before attachTo() there is no language to arrange. With an unchanged size the keys stay, as
    // arranging would cancel a held key.
    if (bounds().size() != arrangedFor_ && !languages_.empty())
        arrange(plane_);
}

KeyView::Look KeyboardView::lookOf(const KeyboardKey &key, bool isPad) const
{
    if (isPad)
        return key.action == Write && key.text != "+" ? KeyView::Look::PadSign : KeyView::Look::PadCommand;
    if (key.action == Return && traits().returnKeyType != UIReturnKeyType::Default)
        return KeyView::Look::Call;
    return key.action == Write || key.action == Space ? KeyView::Look::Sign : KeyView::Look::Command;
}

QString KeyboardView::written(const KeyboardKey &key) const
{
    // Longer texts such as ".com" keep their case. Labels and typed text both come from here, so a
    // key types what it shows.
    const bool isCapital = capitals_ != Capitals::No && plane_ == KeyboardPlane::Letters && key.text.size() == 1;
    return isCapital ? key.text.toUpper() : key.text;
}

static QString returnTitle(UIReturnKeyType type)
{
    switch (type) {
    case UIReturnKeyType::Default: return systemWord("return");
    case UIReturnKeyType::Go: return systemWord("Go");
    case UIReturnKeyType::Join: return systemWord("Join");
    case UIReturnKeyType::Next: return systemWord("Next");
    case UIReturnKeyType::Route: return systemWord("Route");
    case UIReturnKeyType::Search: return systemWord("Search");
    case UIReturnKeyType::Send: return systemWord("Send");
    case UIReturnKeyType::Done: return systemWord("Done");
    }
    return {};
}

KeyView::Label KeyboardView::labelFor(const KeyboardKey &key) const
{
    switch (key.action) {
    case Write: return {written(key), {}, {}};
    case Shift: {
        // Indexed by Capitals, so the order must match that enum.
        const char *const icons[] = {"UIKeyboardShift", "UIKeyboardShiftOn", "UIKeyboardCapsLock"};
        return {{}, UIImage::named(icons[int(capitals_)]), systemWord("shift")};
    }
    case Delete: return {{}, UIImage::named("UIKeyboardDelete"), systemWord("delete")};
    case Letters: {
        // A non-Latin layout shows its own letters, for example "фыв" for Russian.
        const QString some = language().isLatin ? "ABC" : QString::fromUtf16(language().rows[1], 3);
        return {some, {}, systemWord("letters")};
    }
    case Numbers: return {"123", {}, systemWord("numbers")};
    case Symbols: return {"#+=", {}, systemWord("symbols")};
    case NextLanguage: return {{}, UIImage::named("UIKeyboardGlobe"), systemWord("Next keyboard")};
    case Space: return {systemWord("space"), {}, {}};
    case Return: return {returnTitle(traits().returnKeyType), {}, {}};
    case Dismiss: return {{}, UIImage::named("UIKeyboardDismiss"), systemWord("Hide keyboard")};
    case None: return {};
    }
    return {};
}

void KeyboardView::label()
{
    for (const auto &key : keys_) {
        key->setLabel(labelFor(key->key()));
        // With enablesReturnKeyAutomatically, Return is usable only while there is text.
        if (key->key().action == Return)
            key->setUsable(!traits().enablesReturnKeyAutomatically || (input() && input()->hasText()));
    }
}

// Touches

KeyView *KeyboardView::keyAt(const QPointF &point) const
{
    // A point on a shared edge lies in both cells, and the earlier key wins.
    for (size_t i = 0; i < places_.size(); ++i) {
        if (places_[i].cell.contains(point))
            return keys_[i].get();
    }
    // A touch beside a short row hits the nearest key.
    const auto distance = [&](const KeyboardArrangement::Place &place) {
        const QPointF way = place.cell.center() - point;
        // Height counts four times, which keeps the touch in its row. On an English keyboard of
        // 320 by 216, a touch at x = 4 halfway down the second row is about 30 from "a" but 230
        // from "q".
        return std::abs(way.x()) + 4 * std::abs(way.y());
    };
    const auto nearest = std::ranges::min_element(places_, {}, distance);
    return nearest == places_.end() ? nullptr : keys_[size_t(nearest - places_.begin())].get();
}

void KeyboardView::touchesBegan(const UITouches &touches, const UIEvent &)
{
    // Key rollover: a new touch commits the key that is still held.
    release(true);
    touch_ = touches.front();
    // The key is looked up after the release, because the committed key may have rearranged the
    // keyboard.
    press(keyAt(touch_->locationIn(this)));
}

void KeyboardView::touchesMoved(const UITouches &touches, const UIEvent &)
{
    if (touches.front() != touch_ || !pressed_)
        return;
    const QPointF point = touch_->locationIn(this);
    // While the alternatives are open, only the horizontal position counts and the finger may
    // leave the key.
    if (isChoosing_) {
        balloon_->choose(point.x());
        return;
    }
    KeyView *const key = keyAt(point);
    // The finger can slide only between writing keys, so it can't leave Delete or slip onto
    // Return. A pressed key implies that places exist, so keyAt() finds one.
    if (key != pressed_.get() && key->key().action == Write && pressed_->key().action == Write) {
        release(false);
        // release() has cleared the touch, so it must be set again for the new key.
        touch_ = touches.front();
        press(key);
    }
}

void KeyboardView::touchesEnded(const UITouches &touches, const UIEvent &)
{
    // A touch that a newer one has replaced was already committed and is ignored.
    if (touches.front() == touch_)
        release(true);
}

void KeyboardView::touchesCancelled(const UITouches &touches, const UIEvent &)
{
    if (touches.front() == touch_)
        release(false);
}

void KeyboardView::press(KeyView *key)
{
    constexpr double patience = 0.5, pause = 0.1;
    if (!key || !key->isUsable() || key->key().action == None)
        return;
    pressed_ = sharedPointerTo(*key);
    const KeyAction action = key->key().action;
    if (action == Write) {
        // The width limit leaves out number pads, whose keys take a third of the width.
        if (!Device::isTablet() && lookOf(key->key(), false) == KeyView::Look::Sign && !places_.empty()
            && key->frame().width() < bounds().width() / 4) {
            balloon_ = std::make_shared<KeyBalloon>(key->frame(), QStringList{written(key->key())}, bounds().width());
            addSubview(balloon_);
        }
        hold_ = Clock::after(patience, [this] { offerAlternatives(); });
    }
    // The balloon takes the place of the pressed colour.
    if (!balloon_)
        key->setPressed(true);
    if (action == Delete) {
        // Deletes once at once and, after half a second, every tenth of a second. The timer must
        // be set before erase(): if erase() releases the key, that also ends the timer, whereas
        // one set afterwards would go on without a finger.
        hold_ = Clock::after(patience, [this] { repetition_ = Clock::every(pause, [this] { erase(); }); });
        erase(); // may move the focus, which releases the key
    } else if (action == Shift) {
        shift();
    }
}

void KeyboardView::offerAlternatives()
{
    // pressed_ is set here, because release() ends the timer that leads to this call.
    const QString sign = written(pressed_->key());
    const QString alternatives = alternativesOf(sign);
    if (alternatives.isEmpty())
        return;
    if (balloon_)
        balloon_->removeFromSuperview();
    // The key's own sign comes first: holding "n" offers n, ñ, ń and ň.
    QStringList signs{sign};
    for (const QChar alternative : alternatives)
        signs << alternative;
    balloon_ = std::make_shared<KeyBalloon>(pressed_->frame(), signs, bounds().width());
    addSubview(balloon_);
    isChoosing_ = true;
}

void KeyboardView::release(bool isCommitted)
{
    hold_.end();
    repetition_.end();
    touch_ = nullptr;
    // The state moves into locals before anything is typed, because the action may call release()
    // again through arrange() and must then find nothing held. The local pointer also keeps the
    // key view alive while perform() uses its key.
    const auto key = std::exchange(pressed_, nullptr);
    const auto balloon = std::exchange(balloon_, nullptr);
    const bool isChosen = std::exchange(isChoosing_, false);
    if (balloon)
        balloon->removeFromSuperview();
    if (!key)
        return;
    key->setPressed(false);
    const KeyAction action = key->key().action;
    if (!isCommitted || action == Delete || action == Shift) // these two act on touch down
        return;
    isChosen ? write(balloon->chosen()) : perform(key->key());
}

// Key actions

void KeyboardView::write(const QString &text)
{
    if (UITextInput *const input = this->input())
        input->insertText(text);
}

void KeyboardView::erase()
{
    if (UITextInput *const input = this->input())
        input->deleteBackward();
}

void KeyboardView::shift()
{
    constexpr double doubleTap = 0.3;
    const bool isDouble = Clock::now() - std::exchange(lastShift_, Clock::now()) < doubleTap;
    // The first tap goes from No to Next, and a second within 0.3 seconds locks. A later single
    // tap turns Next or Locked off.
    capitals_ = isDouble ? Capitals::Locked : capitals_ == Capitals::No ? Capitals::Next : Capitals::No;
    label();
}

void KeyboardView::perform(const KeyboardKey &key)
{
    // Editing or resigning runs code outside this class, so the view holds on to itself until the
    // action is done. It must therefore be owned by a shared pointer.
    const auto keptAlive = shared_from_this();
    switch (key.action) {
    case Write: return write(written(key));
    case Space:
        write(" ");
        // After a space the letters return, unless the field is meant for numbers and punctuation.
        if (plane_ != KeyboardPlane::Letters && traits().keyboardType != UIKeyboardType::NumbersAndPunctuation)
            arrange(KeyboardPlane::Letters);
        break;
    case Return: return write("\n");
    // Touches handle Delete and Shift in press(), so these two cases serve accessibility
    // activation.
    case Delete: return erase();
    case Shift: return shift();
    case Letters: return arrange(KeyboardPlane::Letters);
    case Numbers: return arrange(KeyboardPlane::Numbers);
    case Symbols: return arrange(KeyboardPlane::Symbols);
    case NextLanguage:
        languageIndex_ = (languageIndex_ + 1) % languages_.size();
        arrange(KeyboardPlane::Letters);
        // Whether there are capitals depends on the language, so they are worked out again.
        textChanged();
        break;
    case Dismiss:
        if (responder_)
            responder_->resignFirstResponder();
        break;
    case None: break;
    }
}
