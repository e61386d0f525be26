/*
 * Builds the prompt that asks for a key: the constructor sets the fixed English line once, and
 * show() fills in what differs from key to key.
 */
#include "ui/SetBtnDialog.h"
#include "platform/display/TextField.h"
#include "ui/UIUtils.h"
#include "utils/ResUtils.h"

SetBtnDialog::SetBtnDialog()
    : ui_(ResUtils::I().createDisplayObject(ResUtils::setting, "key_set_dialog_mc")), keyNameTxt_(UIUtils::fontText())
{
    hide();
    auto push = UIUtils::fontText("PUSH A KEY FOR");
    push->x = -push->width() / 2;
    push->y = keyNameTxt_->y = -30;
    ui_->child<Container>("ct_msg")->add(push);
    ui_->child<Container>("ct_keyname")->add(keyNameTxt_);
}

void SetBtnDialog::show(const std::string& name, const std::string& cn)
{
    ui_->visible = true;
    keyNameTxt_->setText(name);
    // Centred anew on each call, as the width follows the name: 90 wide gives x = -45.
    keyNameTxt_->x = -keyNameTxt_->width() / 2;
    ui_->child<TextField>("txt")->setText("请按下一个键设置【" + cn + "】");
}
