#!/bin/bash
# Renders one sound of content/sounds (mono, 44.1 kHz): render-sound.sh RECIPES.txt NAME OUT.wav (or OUT.ogg) [SPEED]
set -euf
export LC_ALL=C                               # numbers have a point in every country
here=$(dirname "$(readlink -f "$0")")
recipes=$1 name=$2 out=$3 n=0 layers=() peak= master=
t=$(mktemp -d); trap 'rm -rf "$t"' EXIT
exec 3>&2 2>/dev/null                         # whatever fails is told as the line that it comes from
trap 'echo "$recipes:$line: this can'\''t be rendered: $text" >&3' ERR

while read -r next; do
  read -r line text <<<"$next"
  read -r at gain length wave rest <<<"$text"
  case $at in
  "$name") [[ $gain =~ ^-?[0-9.]+$ ]]; peak=$gain; continue ;;
  =) master="$gain $length $wave $rest"; continue ;;
  esac
  n=$((n + 1)) pitch= fade= in=(-n -r 44100 -c 1)
  [[ $rest =~ ^[0-9] ]] && pitch=${rest%% *} rest=${rest#"$pitch"}
  if [ "$wave" != voice ] && [[ $rest != *fade* ]]; then            # down by 60 dB at its length
    length=$(awk "BEGIN {print 1.6 * $length}") fade="fade l .001 $length $length"
  fi
  case $wave in
  voice)
    keys=${rest%%|*}
    [[ $rest == *\|* ]] && rest=${rest#*|} || rest=
    for key in $keys; do [[ $key =~ ^(vowels=[aeiouvxq>]+|(pitch|tract|press|growl|breath|puff|seed)=[0-9.,]+)$ ]]; done
    mawk -v len="$length" $(printf -- '-v %s ' $keys) -f "$here/voice.awk" >"$t/in.dat"       # each awk has a rand() of its own
    in=("$t/in.dat") synth= ;;
  thump)
    awk -v len="$length" -v f="$pitch" 'BEGIN { split(f, a, "/"); d = len / 14; print "; Sample Rate 44100\n; Channels 1"
      for (; t < len; t += 1 / 44100) printf "%.5f %.6f\n", t, sin(6.28319 * (a[2] * t + (a[1] - a[2]) * d * (1 - exp(-t / d)))) }' >"$t/in.dat"
    in=("$t/in.dat") synth= ;;
  *) synth="synth $length $wave $pitch" ;;
  esac
  sox -V1 -R "${in[@]}" -e float -b 32 "$t/$n.wav" $synth gain -n -10 $rest $fade gain -n "$gain" pad "$at"
  layers+=("$t/$n.wav")
done < <(awk -v n="$name" '/^#/ {next} {sub(/( +#.*)?\r?$/, "")} /^[a-z]/ {on = $1 == n} on && NF {print NR, $0}' "$recipes")

[ $n -gt 0 ] || { echo "$recipes: there is no sound $name" >&3; exit 1; }
[ $n -gt 1 ] && layers=(-m "${layers[@]}")
sox -V1 -R "${layers[@]}" -c 1 -b 16 "$t/out.wav" highpass 35 gain -n -9 $master reverse silence 1 .001 .15% fade t .01 reverse gain -n "$peak"
sox -V1 -R "$t/out.wav" "$out" ${4:+speed $4}
